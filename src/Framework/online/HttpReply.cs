using System.Text;

namespace ruvod.vavoz.io;

/// <summary>The server read the request and refused it, with a number and a text for the player.</summary>
public class RefusedException(int code, string text, string reply) : RuvodException("http error", text, null)
{
    public int Code => code;
    /// <summary>The whole refusal.</summary>
    public string Reply => reply;
}

/// <summary>
/// What servers answer: "OK" and the payload, or a number and a text. A payload is one record or many, each with its
/// length before it.
/// </summary>
public static class HttpReply
{
    static ReadOnlySpan<byte> Accepted => "OK"u8;

    /// <param name="check">Does the reply begin with "OK"? Else it is all payload.</param>
    public static byte[][] Parse(byte[] reply, bool check, bool split)
    {
        int payload = 0;
        if (check)
        {
            if (reply.Length < Accepted.Length) throw new IOException($"response {reply.Length} bytes");
            payload = Math.Min(reply.Length, Accepted.Length + 1);    // a line feed follows
            if (!reply.AsSpan().StartsWith(Accepted)) throw Refusal(reply, payload);
        }
        return split ? Packed.Blobs(reply[payload..]) : [reply[payload..]];
    }

    static RefusedException Refusal(byte[] reply, int start)
    {
        string rest = Encoding.UTF8.GetString(reply.AsSpan(start)), whole = Encoding.UTF8.GetString(reply);
        if (rest == "") return new(Http.HTTP_NG, "", whole);
        string[] lines = [.. rest.Split('\n').Select(line => line.Trim())];
        return int.TryParse(lines[0], out int code)
            ? new(code, lines.Length > 1 ? lines[1].Replace('|', '\n') : "", whole)
            : new(Http.HTTP_NG, rest.Replace('<', '(').Replace('>', ')').Replace('\n', ' '), whole);
    }
}
