/*
 * Being an IOException, it also reaches handlers that catch only I/O errors.
 */
namespace ruvod.vavoz.util;

/// <summary>A record is damaged.</summary>
public class IllegalFileException : IOException
{
    public IllegalFileException() { }
    public IllegalFileException(string message) : base(message) { }
}
