namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public static void ConnectAsync(string cgi, byte[]? send, int count = 2, int day = 1) => throw new NotImplementedException();
    public void ExecuteConnectTask() => throw new NotImplementedException();
}
