/*
 * Turns a transfer into a queue of HTTP requests and works through it. Run builds the queue when
 * task_ is null, as Answer leaves it for a new transfer, and otherwise resumes the old one.
 * Receiving asks for the size first and then fills recv_ part by part for Install; sending posts a
 * text about the device and then the data in parts. An exception ends Run and leaves the rest for
 * another try.
 */
using System.Globalization;
using System.Text;
using support;

namespace form;

// The requests, on the worker's thread.
public partial class SpForm
{
    const int PartSize = 51_200, MostData = 64 << 20;

    /// <summary>Requests still to do. One that fails stays the first, so another try goes on with it.</summary>
    Queue<Action>? task_;
    int taskMax_;
    byte[] recv_ = [];

    static string Server => $"{RuvodBase.URL_SP}&ver={AppData.APPLI_VERSION}";

    int Percent => taskMax_ == 0 ? 0 : (taskMax_ - (task_?.Count ?? 0)) * 100 / taskMax_;

    void Run()
    {
        if (task_ == null)
        {
            // While there is no queue, an old total would make Percent read 100.
            taskMax_ = 0;
            var tasks = state_ == STATE_RECV ? MakeReceiveTask() : MakeSendDataTask();
            (taskMax_, task_) = (tasks.Count, tasks);
        }
        while (task_.TryPeek(out var request))
        {
            request();
            task_.Dequeue();
        }
    }

    Queue<Action> MakeReceiveTask()
    {
        string url = Server + "&load=save.bin", answer = Encoding.UTF8.GetString(Http.Connect(url + "&size=1", null, false));
        // NumberStyles.None refuses signs and blanks, so the size can't be negative, and the limit
        // is checked before the array is made. Zero passes: no parts follow, and Install reports
        // that nothing was found.
        if (!int.TryParse(answer, NumberStyles.None, CultureInfo.InvariantCulture, out int size) || size > MostData) throw new IOException("a size of " + answer);
        recv_ = new byte[size];
        Queue<Action> tasks = [];
        for (int position = 0; position < size; position += PartSize)
        {
            // Copies for the closure, since position is one variable shared by the whole loop.
            // 120,000 bytes make parts at 0, 51,200 and 102,400, the last 17,600 long.
            int start = position, length = Math.Min(PartSize, size - start);
            tasks.Enqueue(() =>
            {
                byte[] part = Http.Connect($"{url}&pos={start}&len={length}", null, false);
                if (part.Length != length) throw new IOException($"{part.Length} bytes instead of {length}");
                part.CopyTo(recv_, start);
            });
        }
        return tasks;
    }

    Queue<Action> MakeSendDataTask()
    {
        int id = commands_[send_].Id;
        var info = new StringBuilder($"dev={apdat_.platform_}\nver{AppData.APPLI_VERSION}\nerr={apdat_.sysSave_.strs[AppData.SYSSAVES_ERROR]}\n");
        // Id 0 becomes save1, and id 11 auto2.
        info.Append(id == SendAll ? "system" : (id >= FirstAuto ? "auto" : "save") + (id % FirstAuto + 1));
        // Must come before info is encoded, because a failed read adds its note there.
        byte[] data = MakeData(id, info);
        Queue<Action> tasks = [];
        Post("info", 0, Encoding.UTF8.GetBytes(info.ToString()));
        foreach (var (part, i) in data.Chunk(PartSize).Select((part, i) => (part, i))) Post("save", i, part);
        return tasks;

        void Post(string file, int index, byte[] body) =>
            tasks.Enqueue(() => Http.Connect($"{Server}&file={file}&index={index}&date=({date_})", body, true));
    }

    /// <summary>A game that can't be read is why a player needs help: then all that is there goes, with a note of the error.</summary>
    static byte[] MakeData(int id, StringBuilder info)
    {
        using var store = RecordStore.OpenRecordStore(AppData.RS_SYSTEM);
        if (id != SendAll)
        {
            try
            {
                return SaveStream.Write(id, [store.ReadRecord(RecordOf(id))]);
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                info.Append($"\nfailed-read[{e}]");
            }
        }
        return SaveStream.Write(SendAll, Enumerable.Range(0, store.GetNumRecords()).Select(ReadOrNull));

        byte[]? ReadOrNull(int record)
        {
            try
            {
                return store.ReadRecord(record);
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                // Keeps the record's place in the list, as SaveStream.Read takes a blob's position
                // for its record number.
                return null;
            }
        }
    }
}
