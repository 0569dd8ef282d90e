namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public ConnectObject ReadyConnection() => throw new NotImplementedException();

    public class ConnectObject() : HttpObject(false), IDisposable
    {
        public void Dispose() => throw new NotImplementedException();
    }
}
