namespace ruvod.vavoz.util;

/// <summary>The player could not be signed in; the boot screen shows the message alone.</summary>
public class SignInException : IOException
{
    public SignInException() { }
    public SignInException(string message) : base(message) { }
}
