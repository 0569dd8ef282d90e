namespace ruvod.vavoz.util;

/// <summary>The player could not be signed in: a start that ends with it shows its message alone.</summary>
public class SignInException : IOException
{
    public SignInException() { }
    public SignInException(string message) : base(message) { }
}
