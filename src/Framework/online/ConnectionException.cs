namespace ruvod.vavoz.io;

/// <summary>A request failed with a status of its protocol, which error reports name.</summary>
public class ConnectionException : IOException
{
    public ConnectionException() { }
    public ConnectionException(string message) : base(message) { }

    public virtual int GetStatus() => -1;
}
