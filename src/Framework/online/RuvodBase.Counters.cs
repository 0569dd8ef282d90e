/*
 * Adds up named counts in two lists, one common and one of the user, and sends them as text such
 * as boot+3. AccessCounter adds under countersLock_ and then saves if asked; ConnectAccessCounter
 * uploads the common list, then the user's, and a failed request puts its counts back.
 * WriteCounters and ReadCounters carry both lists through a stream and must keep the same order of
 * fields.
 */
namespace ruvod.vavoz.system;

/// <summary>What is counted on the device and told to the server now and then.</summary>
partial class RuvodBase
{
    public const int ACCESSCOUNT_COMMON = 0, ACCESSCOUNT_USER = 1;

    /// <summary>Their number is stored in a signed byte.</summary>
    const int MostCounters = sbyte.MaxValue;

    public sealed class AccessCount(string name)
    {
        public string name_ = name;
        public long value_;
        /// <summary>
        /// The form the server gets, joined by commas in Upload: 3 gives "boot+3", −2 gives
        /// "boot-2".
        /// </summary>
        public override string ToString() => name_ + (value_ >= 0 ? "+" : "") + value_;
    }

    /// <summary>Purchases count on threads of their own.</summary>
    readonly Lock countersLock_ = new();
    List<AccessCount> accessCounter_ = [], userCounter_ = [];

    void ForgetCounters()
    {
        lock (countersLock_) (accessCounter_, userCounter_) = ([], []);
    }

    public void AccessCounter(int type, string name, int up = 1, bool save = true)
    {
        lock (countersLock_) Count(type == ACCESSCOUNT_COMMON ? accessCounter_ : userCounter_, name, up);
        if (!save) return;
        try
        {
            Save();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Error(e);    // a count isn't worth an error: the next save takes it along
        }
    }

    static void Count(List<AccessCount> counters, string name, long up)
    {
        var counter = counters.Find(counter => counter.name_ == name);
        if (counter == null)
        {
            // A full list drops new names but goes on adding to the 127 it has, since
            // WriteCounters stores the count in one byte.
            if (counters.Count == MostCounters) return;
            counters.Add(counter = new(name));
        }
        counter.value_ += up;
    }

    void WriteCounters(OutputStream os)
    {
        lock (countersLock_)
        {
            foreach (var counters in (List<AccessCount>[])[accessCounter_, userCounter_])
            {
                StreamUtil.WriteByte(os, counters.Count);
                foreach (var counter in counters)
                {
                    StreamUtil.WriteString(os, counter.name_);
                    StreamUtil.WriteLong(os, counter.value_);
                }
            }
        }
    }

    void ReadCounters(InputStream stream)
    {
        List<AccessCount> Read()
        {
            int count = StreamUtil.ReadByte(stream);
            List<AccessCount> counters = [];
            for (int i = 0; i < count; i++) counters.Add(new(StreamUtil.ReadString(stream) ?? "") { value_ = StreamUtil.ReadLong(stream) });
            return counters;
        }

        // Both lists are read before either is replaced, so a stream that breaks off with an error
        // leaves the present counters.
        var (common, user) = (Read(), Read());
        lock (countersLock_) (accessCounter_, userCounter_) = (common, user);
    }

    /// <summary>Tells the server what was counted.</summary>
    protected virtual void ConnectAccessCounter()
    {
        if (!login_ || OfflineMode) return;
        Upload(ref accessCounter_, "counter.php", MakeQuery("pkg", IApplication.GetCurrentApp().GetPackageName()));
        Upload(ref userCounter_, "user_counter.php", "");
    }

    void Upload(ref List<AccessCount> counters, string cgi, string query)
    {
        List<AccessCount> taken;
        // The list is swapped for an empty one under the lock, and the request runs outside it, so
        // counting needn't wait for the network.
        lock (countersLock_)
        {
            if (counters.Count == 0) return;
            (taken, counters) = (counters, []);
        }
        try
        {
            HttpConnect(MakeUrl(cgi + MakeQuery("values", string.Join(',', taken)) + query), null, true);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            lock (countersLock_)    // what was counted meanwhile comes on top
            {
                // With boot+2 taken and boot+1 counted since, boot+3 goes back.
                foreach (var counter in counters) Count(taken, counter.name_, counter.value_);
                counters = taken;
            }
            // Lets the caller know; after a failure with the common list the user's isn't tried.
            throw;
        }
        // Saved at once, or a restart could load the sent counts and send them again.
        Save();
    }
}
