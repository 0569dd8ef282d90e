/*
 * Pictures the waiting forms, the lists of other players' stores, the ranking button and the
 * adverts. Matches runs the parts one after another, and each gets back to the title before the
 * next begins. Where a step depends on the server, the wait looks for the request in the server's
 * log instead of counting frames. Banner paints the image that the prepared replies for stores and
 * adverts carry.
 */
using System.Text;
using Brenquist.Server;
using system.lineup;

namespace Brenquist.Play;

// Waiting, other players' stores, adverts.
static partial class OnlineScenario
{
    static void Matches(Driver play, Action<string> show, TestServer server)
    {
        Waiting(play, show);
        Stores.Fill(server, Banner(80, 48), null);
        Open(play, () => new MatchForm(MatchForm.TYPE_MATCHING));
        show("match-empty");
        play.Press(KeyCode.UpArrow);
        play.Press(KeyCode.Return);
        // The log shows that the request has arrived; the ten frames after it leave time for the
        // answer to be drawn.
        play.Until(() => server.Log.Exists(request => request is { File: "gamedata.php", Mode: "get" }));
        play.Frames(10);
        show("match-stores");
        play.Click(play.Read(() => RuvodText.LT("ランキング")));
        // The kind of MatchForm is told here by the number in its text form.
        play.Until(() => Top.ToString() == "MatchForm:1");
        play.Until(() => server.Log.Exists(request => request is { File: "gamedata.php", Mode: "rank" }));
        play.Frames(10);
        show("match-ranking");
        play.Do(() => FormManagerBase.instance_.RemoveAllDialogs());
        play.Until(() => Top is TitleForm);
        RankingButton(play, show, server);
        Adverts(play, show, server);
    }

    static void RankingButton(Driver play, Action<string> show, TestServer server)
    {
        Open(play, () => new StageForm());
        // StageForm draws the ranking button first, so it has the first place in the list.
        var (x, y) = play.Read(Locks)[0];
        play.Do(() => play.Machine.Input.Send(InputKind.Move, x: x, y: y));
        play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.MouseLeft));
        play.Frames(3);
        show("ranking-button");
        play.Do(() => play.Machine.Input.Send(InputKind.Release, KeyCode.MouseLeft));
        // The request for the key proves that the touch got through; nothing further of the
        // ranking is played.
        play.Until(() => server.Log.Exists(request => request.File == "getEncKeyOpenSSL.php"));
        play.Do(() => FormManagerBase.instance_.Pop());
        play.Until(() => Top is TitleForm);
    }

    static void Waiting(Driver play, Action<string> show)
    {
        // The flag is static and keeps its value between forms, so it is cleared before the form
        // opens. Setting it later is what lets the form go.
        ConnectForm.close_ = false;
        Open(play, () => new ConnectForm());
        show("connect-first");
        play.Frames(12);
        show("connect-last");
        ConnectForm.close_ = true;
        play.Until(() => Top is TitleForm);
        // The work only sleeps for a second, long enough for a picture after seven frames; the
        // form closes by itself when it is done.
        Open(play, () => new HttpForm((_, _) => Thread.Sleep(1000), null));
        play.Frames(7);
        show("http");
        play.Until(() => Top is TitleForm);
    }

    static void Adverts(Driver play, Action<string> show, TestServer server)
    {
        const string japanese = "街を育てて観光地にしよう！<br>新しい島で待っています", english = "Build a town that the whole world visits!<br>A new island is waiting.";
        // Each language becomes one field of text, link and numbers parted by @, and a tab parts
        // the two. The list is then 12, a tab, the Japanese field, a tab and the English one.
        string row = string.Join('\t', new[] { japanese, english }.Select(text => $"{text}@https://example.org/@@1@0,5"));
        server.Add("lineup.php", "list", Replies.Ok(Replies.Blob(Compressor.Compress(Encoding.UTF8.GetBytes($"12\t{row}"))), Replies.Blob("5")));
        server.Add("lineup.php", "img", Replies.Ok(Replies.Blob(Banner(64, 60))));
        // Both replies are in place before this call, so what it asks for can be answered.
        MyLineup.GetInstance().Start();
        play.Do(() => Top.Push(new system.form.LineupForm()));
        // The numbers are waits between pictures, which add up: the pictures are taken after 5, 15
        // and 45 frames.
        foreach (int frame in (int[])[5, 10, 30])
        {
            play.Frames(frame);
            show($"lineup-{frame}");
        }
        play.Press(KeyCode.UpArrow);
        play.Frames(2);
        show("lineup-chosen");
        play.Press(KeyCode.DownArrow);
        play.Press(KeyCode.Return);
        play.Until(() => Top is TitleForm);
    }

    /// <summary>A house under the sky.</summary>
    static byte[] Banner(int width, int height)
    {
        var pixels = new byte[4 * width * height];
        // Goes row by row from the top, four bytes to a pixel: at width 80, pixel 165 is x 5 in
        // row 2.
        for (int i = 0; i < width * height; i++)
        {
            int x = i % width, y = i / width;
            // At 80 by 48 the house covers x 21 to 59 and y 17 to 47, with windows 4 wide in steps
            // of 8. The sky's green is 160 + y, which fits a byte up to y 95.
            bool house = x > width / 4 && x < width * 3 / 4 && y > height / 3, window = house && x % 8 < 4 && y % 8 < 4;
            (pixels[4 * i], pixels[4 * i + 1], pixels[4 * i + 2], pixels[4 * i + 3]) =
                window ? ((byte)90, (byte)120, (byte)190, (byte)255) : house ? ((byte)240, (byte)200, (byte)120, (byte)255) : ((byte)120, (byte)(160 + y), (byte)240, (byte)255);
        }
        return Png.Encode(width, height, pixels);
    }
}
