using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brenquist.Engine.Tests;

public class WebCallTests
{
    [Fact]
    public void AnswersErrorsAndSilence()
    {
        using var twin = new Twin();
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        string address = $"http://127.0.0.1:{((IPEndPoint)server.LocalEndpoint).Port}/";
        new Thread(() => Serve(server)) { IsBackground = true }.Start();

        using var get = new WebCall(address + "fine");
        Assert.True(get.Wait(10_000));
        Assert.Equal(("", "GET"), (get.Error, Encoding.ASCII.GetString(get.Body)));
        using var post = new WebCall(address + "fine", [1, 2, 3]);
        Assert.True(post.Wait(10_000));
        Assert.Equal(("", "POST"), (post.Error, Encoding.ASCII.GetString(post.Body)));
        using var missing = new WebCall(address + "missing");
        Assert.True(missing.Wait(10_000));
        Assert.Equal("404 Not Found", missing.Error);
        using var silent = new WebCall(address + "silent", timeoutMs: 50);
        Assert.True(silent.Wait(10_000));
        Assert.Equal("timeout", silent.Error);
        foreach (string wrong in (string[])["", "fine", "file:///etc/hostname", "ftp://127.0.0.1/"])
        {
            using var call = new WebCall(wrong);
            Assert.True(call.Done);
            Assert.NotEqual("", call.Error);
            Assert.False(twin.Device.OpenLink(wrong));
        }
    }

    static void Serve(TcpListener server)
    {
        List<TcpClient> silent = [];
        try
        {
            while (true)
            {
                var client = server.AcceptTcpClient();
                if (Answers(client.GetStream())) client.Dispose();
                else silent.Add(client);
            }
        }
        catch (SocketException)
        {
            // The test is over.
        }
    }

    /// <summary>False: the caller waits in vain.</summary>
    static bool Answers(Stream stream)
    {
        string request = "";
        var buffer = new byte[4096];
        while (!request.Contains("\r\n\r\n"))
        {
            int count = stream.Read(buffer);
            if (count == 0) return true;    // hung up
            request += Encoding.ASCII.GetString(buffer, 0, count);
        }
        if (request.Contains("/silent")) return false;
        string method = request[..request.IndexOf(' ')], status = request.Contains("/missing") ? "404 Nix" : "200 OK";
        stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {method.Length}\r\nConnection: close\r\n\r\n{method}"));
        return true;
    }
}
