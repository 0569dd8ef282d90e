/*
 * Pins down how server replies are parsed, how refusals and broken connections reach the caller,
 * and how a background worker reports its end. The parsing tests hand bytes straight to
 * HttpReply.Parse, while the tests with requests begin a Program, let a TestServer answer by file
 * name and then look at server.Log and program.Asked. HttpObject.Timeout and the Config switches
 * are static, so the tests that change them set them again in a finally block.
 */
using System.Text;
using Brenquist.Framework.Tests.host;
using Brenquist.Server;

namespace Brenquist.Framework.Tests.online;

public class HttpTests
{
    [Theory]
    [InlineData("OK", false, "")]
    [InlineData("OK\n", false, "")]
    [InlineData("OK\nabc", false, "abc")]
    [InlineData("OK\n", true)]
    [InlineData("OK\n\0\0\0\u0002AB\0\0\0\0", true, "AB", "")]
    public void PayloadsAreOneRecordOrMany(string reply, bool split, params string[] records) =>
        Assert.Equal(records, HttpReply.Parse(Encoding.ASCII.GetBytes(reply), check: true, split).Select(Encoding.ASCII.GetString));

    /// <summary>
    /// The second line is the number if it can be read as one, with blanks and \r around it
    /// ignored, and the text follows it. If it is no number, as in a&lt;b&gt;, the code becomes -98
    /// and the line itself is the text. For display a | turns into a line break and angle brackets
    /// into round ones.
    /// </summary>
    [Theory]
    [InlineData("NG\n15\nPlease|update", 15, "Please\nupdate")]
    [InlineData("NG\n 7 \r\nBusy", 7, "Busy")]
    [InlineData("NG\na<b>", -98, "a(b)")]
    [InlineData("NG", -98, "")]
    public void RefusalsHaveANumberAndAText(string reply, int code, string text)
    {
        var refused = Assert.Throws<RefusedException>(() => HttpReply.Parse(Encoding.ASCII.GetBytes(reply), check: true, split: false));
        Assert.Equal((code, text), (refused.Code, refused.DisplayMessage));
    }

    [Fact]
    public void DamagedRepliesAreErrors()
    {
        // One byte is too short for a status line. Assert.Throws wants the exact type, so this
        // must be a plain IOException and not a type derived from it.
        Assert.Throws<IOException>(() => HttpReply.Parse("O"u8.ToArray(), check: true, split: false));
        // With check false no status line is expected and the bytes are read as records at once:
        // the first announces 9 bytes and brings 1, the second has a length that is -1 as a signed
        // number, the third ends inside its length.
        foreach (byte[] damaged in (byte[][])[[0, 0, 0, 9, 1], [0xFF, 0xFF, 0xFF, 0xFF], [0, 0]])
            Assert.Throws<EOFException>(() => HttpReply.Parse(damaged, check: false, split: true));
    }

    [Fact]
    public void EachThreadKeepsItsOwnError()
    {
        using var program = new Program().Begin();
        using var server = new TestServer();
        server.Add("fine.php", "", "OK\nyes");
        server.Add("no.php", "", "NG\n15\nPlease wait");
        string refused = "", other = "";
        var worker = new Thread(() =>
        {
            // The assertion and both getters run on the worker, since the error is read by the
            // thread that asked.
            Assert.Throws<RefusedException>(() => Http.Connect(server.Address + "/no.php?a=1", [1, 2], check: true));
            refused = $"{Http.GetErrorCode()} {Http.GetErrorText()}";
        });
        worker.Start();
        // The join comes before the next read and request, so the refusal is complete and stays
        // first in server.Log.
        worker.Join();
        other = Http.GetErrorText();
        Assert.Equal("15 Please wait", refused);
        Assert.Equal("Please wait", other);    // whoever asked nothing reads the latest error
        Assert.Equal("yes", Encoding.ASCII.GetString(Http.Connect(server.Address + "/fine.php", null, check: true)));
        // From its own successful request on, this thread reads its own state: the code is 0
        // although the worker's 15 came before.
        Assert.Equal(0, Http.GetErrorCode());
        Assert.Equal([1, 2], server.Log[0].Body);    // the mark at its end belongs to the way, not to the body
        // The parameter is joined with & where the address already has a query and with ? where it
        // has none.
        Assert.Contains("?a=1&_ts=", server.Log[0].Raw);
        Assert.Contains("?_ts=", server.Log[1].Raw);
    }

    /// <summary>
    /// The address is turned down before anything is tried, so no retry is offered even with
    /// retryEnable on. PostForm meets the same address without throwing and returns an empty
    /// string.
    /// </summary>
    [Theory]
    [InlineData("fine.php", "not a web address")]
    [InlineData("https://www.example.org/?uid=NULLGWDOCOMO", "not a web address")]
    public void NothingIsSentToNowhere(string address, string message)
    {
        using var program = new Program().Begin();
        var error = Assert.Throws<IOException>(() => new HttpObject(retryEnable: true).Connect(address, null, check: true));
        Assert.Equal(message, error.Message);
        Assert.Empty(program.Asked);
        Assert.Equal("", Http.PostForm(address, "a", "b"));
    }

    [Theory]
    [InlineData("www.example.org", "https://www.example.org/a")]
    [InlineData("https://www.example.org", "https://www.example.org/a")]
    [InlineData("http://www.example.org", "")]
    [InlineData("http://127.0.0.1:80", "http://127.0.0.1:80/a")]
    [InlineData("", "")]
    public void OnlyThisMachineIsAskedInTheClear(string host, string address) => Assert.Equal(address, Config.Address(host, "/a"));

    [Fact]
    public void HostsThatHaveMovedAreAskedWhereTheyAre()
    {
        try
        {
            (Config.HTTPS, Config.HTTP_TO_HTTPS) = (true, [("old.example", "new.example")]);
            // Scheme and host are exchanged by the table of old and new names, while path and
            // query stay as they were.
            Assert.Equal("https://new.example/a?b=1", Http.GetHttpsUrl("http://old.example/a?b=1"));
            Assert.Equal("http://127.0.0.1:80/a", Http.GetHttpsUrl("http://127.0.0.1:80/a"));
        }
        finally
        {
            (Config.HTTPS, Config.HTTP_TO_HTTPS) = (false, []);
        }
    }

    [Fact]
    public void SlowServersAndInterruptionsEndARequest()
    {
        using var program = new Program().Begin();
        using var server = new TestServer();
        // The delay of 3000 ms lies far beyond the 500 ms set below, so the answer cannot win
        // against the timeout.
        server.Add("slow.php", "", _ => new Reply("OK\n"u8.ToArray(), DelayMs: 3000));
        int patience = HttpObject.Timeout;
        try
        {
            HttpObject.Timeout = 500;    // by then even a busy computer has heard the request
            var http = new HttpObject(retryEnable: true);
            program.Answer = new(1);    // no further try
            Assert.Equal("timeout", Assert.Throws<IOException>(() => http.Connect(server.Address + "/slow.php", null, check: true)).Message);
            // One question and one logged request show that the player's answer ended the matter.
            // A timeout has no number from a server and reads as -98, like a refusal without one.
            Assert.Equal((-98, 1, 1), (http.GetErrorCode(), program.Asked.Count, server.Log.Count));
            Assert.StartsWith(server.Address, http.GetErrorUrl());
        }
        finally
        {
            HttpObject.Timeout = patience;
        }
        // The usual timeout is back by now; with 500 ms the second request could end as a timeout
        // before the interruption reaches it. Record.Exception keeps the error inside the worker,
        // where an uncaught one would bring down the test process.
        Exception? end = null;
        var worker = new Thread(() => end = Record.Exception(() => Http.Connect(server.Address + "/slow.php", null, check: true)));
        worker.Start();
        // Waits until the server has the second request, so that the interruption meets a request
        // under way.
        program.Until(() => server.Log.Count == 2);
        Http.Interrupt();
        worker.Join();
        Assert.IsType<ThreadInterruptedException>(end);
    }

    [Fact]
    public void ThePlayerMayTryAgain()
    {
        using var program = new Program().Begin();
        using var server = new TestServer();
        int calls = 0;
        // Only the first call is answered with 503, so the data can come from nowhere but a second
        // request, and exactly one question stands between the two.
        server.Add("flaky.php", "", _ => ++calls == 1 ? new([], Status: 503) : new("OK\nhere"u8.ToArray()));
        Assert.Equal("here"u8.ToArray(), new HttpObject(retryEnable: true).Connect(server.Address + "/flaky.php", null, check: true));
        Assert.Equal("接続確認", Assert.Single(program.Asked).Title);
    }

    [Fact]
    public void FormsArePostedEncoded()
    {
        using var program = new Program().Begin();
        using var server = new TestServer();
        // The server sends the body back, so the result of PostForm is the form as it was sent: &
        // inside a value becomes %26 and あ its three UTF-8 bytes, while the & and = between the
        // fields stay plain.
        server.Add("form.php", "", request => request.Body);
        Assert.Equal("key=a%26b&name=%E3%81%82", Http.PostForm(server.Address + "/form.php", "key", "a&b", "name", "あ"));
    }

    [Fact]
    public void AWorkerTellsItsOutcomeOnce()
    {
        using var program = new Program().Begin();
        var worker = new Worker();
        using var gate = new ManualResetEventSlim();
        // The gate keeps the job running until the test has looked at the running state; without
        // it the job could be over before the first Take.
        worker.Start(3, gate.Wait);
        Assert.Throws<InvalidOperationException>(() => worker.Start(4, () => { }));
        Assert.Equal((Worker.THSTATE_RUN, 1), (worker.Take(), worker.Frames));
        gate.Set();
        program.Until(() => worker.State != Worker.THSTATE_RUN);
        // The first Take after the end hands out the outcome and sets the state back to none,
        // which the second one sees. Type is still 3, so the rejected Start(4) changed nothing.
        Assert.Equal((Worker.THSTATE_SUCCESS, Worker.THSTATE_NONE, 3), (worker.Take(), worker.Take(), worker.Type));
        // An exception in the job does not escape its thread: it becomes the outcome, and the
        // worker keeps it in Exception.
        worker.Start(5, () => throw new IOException("broken"));
        program.Until(() => worker.State != Worker.THSTATE_RUN);
        Assert.Equal((Worker.THSTATE_FAILURE, "broken"), (worker.Take(), worker.Exception?.Message));
    }
}
