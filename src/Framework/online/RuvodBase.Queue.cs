namespace ruvod.vavoz.system;

/// <summary>Requests that must arrive some day, such as payments. They wait in the stored state until they have.</summary>
partial class RuvodBase
{
    const int UnderMaintenance = 2;

    /// <summary>A waiting request, and how long it is worth trying; −1 is for ever.</summary>
    public sealed class ConnectTask
    {
        const int MostTries = 100;

        public string url_ = "";
        public byte[]? send_;
        public long time_;
        public int count_, dayMax_, countMax_;

        public ConnectTask() { }

        public ConnectTask(string url, byte[]? send, int count, int day) =>
            (url_, send_, time_, countMax_, dayMax_) = (url, send?.ToArray(), ClockTime.GetTime(), Math.Min(count, MostTries), Math.Min(day, MostTries));

        /// <summary>Isn't it worth another try?</summary>
        public bool IsOver =>
            dayMax_ != -1 && (ClockTime.GetTime() - time_) / 86_400_000 >= dayMax_ || countMax_ != -1 && count_ >= countMax_;

        public void Write(OutputStream os)
        {
            StreamUtil.WriteString(os, url_);
            StreamUtil.WriteBoolean(os, send_ != null);
            if (send_ != null) StreamUtil.Write(os, send_, true);
            StreamUtil.WriteLong(os, time_);
            StreamUtil.WriteByte(os, Math.Min(count_, sbyte.MaxValue));
            StreamUtil.WriteByte(os, dayMax_);
            StreamUtil.WriteByte(os, countMax_);
        }

        public static ConnectTask Read(InputStream stream) => new()
        {
            url_ = StreamUtil.ReadString(stream) ?? "",
            send_ = StreamUtil.ReadBoolean(stream) ? StreamUtil.Read(stream, true) : null,
            time_ = StreamUtil.ReadLong(stream),
            count_ = StreamUtil.ReadByte(stream),
            dayMax_ = StreamUtil.ReadByte(stream),
            countMax_ = StreamUtil.ReadByte(stream),
        };
    }

    /// <summary>Held for a whole pass, so that no request is sent twice.</summary>
    readonly Lock ExecuteConnectTask_Lock = new();

    /// <summary>For the list alone, never during a request: the UI thread asks, too.</summary>
    readonly Lock queueLock_ = new();
    List<ConnectTask> connectTaskList_ = [];

    public int GetAsyncConnectNum()
    {
        lock (queueLock_) return connectTaskList_.Count;
    }

    /// <summary>Queues a request; whoever needs it to survive a restart saves the service.</summary>
    public static void ConnectAsync(string cgi, byte[]? send, int count = 2, int day = 1)
    {
        var service = GetInstance();
        var task = new ConnectTask(service.MakeUrl(cgi, send), send, count, day);
        lock (service.queueLock_) service.connectTaskList_.Add(task);
    }

    /// <summary>Sends what waits, until the first failure. Offline that would only use up its tries.</summary>
    public void ExecuteConnectTask()
    {
        if (!login_ || OfflineMode) return;
        lock (ExecuteConnectTask_Lock)
        {
            while (true)
            {
                ConnectTask? task;
                lock (queueLock_) task = connectTaskList_.FirstOrDefault();
                if (task == null) return;
                // It stays at the head until its outcome is known: a save meanwhile keeps it.
                int code = Send(task);
                if (code == UnderMaintenance) return;
                task.count_++;
                lock (queueLock_)
                {
                    connectTaskList_.Remove(task);
                    if (code != Http.HTTP_OK && !task.IsOver) connectTaskList_.Add(task);
                }
                if (code != Http.HTTP_OK) return;
            }
        }
    }

    /// <summary>The server's number for a failure; <see cref="Http.HTTP_OK"/> when it has arrived.</summary>
    int Send(ConnectTask task)
    {
        string url = task.url_.Contains("&userid=") ? task.url_ : task.url_ + "&userid=" + userId_;
        var own = Own();
        try
        {
            HttpConnect(url, task.send_, true);
            return Http.HTTP_OK;
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            int code = own?.GetErrorCode() ?? Http.GetErrorCode();
            return code != Http.HTTP_OK ? code : Http.HTTP_NG;
        }
    }

    /// <summary>A pass whose failures nobody hears of: all that failed waits for the next one.</summary>
    public static void ExecuteAsyncConnects()
    {
        try
        {
            GetInstance().ExecuteConnectTask();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
        }
    }

    /// <summary>The address for notices that the server knows; sent again after each start.</summary>
    string gcmId_ = "";

    /// <summary>After each request of a player who is logged in: what waits for a connection.</summary>
    public virtual void Connected(string? cgi, byte[]? send, bool split)
    {
        Quietly(() =>
        {
            if (notification.ui.NotifyManager.instance_ is not { pushEnable_: true } || RuvodPlugin.GetGCMRegistrationId() is not { Length: > 0 } id || id == gcmId_) return;
            ConnectNotificationRegist(id);
            gcmId_ = id;
        });
        Quietly(ConnectAccessCounter);
        Quietly(ExecuteConnectTask);

        static void Quietly(Action step)
        {
            try
            {
                step();
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                Log.Info(e);
            }
        }
    }
}
