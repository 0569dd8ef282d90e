using System.Collections;

namespace system.form;

/// <summary>Waits for one request on a thread of its own, then hands its outcome on. It can't be cancelled.</summary>
/// <param name="connectMethod">Runs on the thread, and leaves what it found in the data.</param>
/// <param name="resultMethod">Runs on the UI thread, and may open pages.</param>
public class HttpForm(HttpForm.HttpMethod? connectMethod, HttpForm.HttpMethod? resultMethod) : MyFormBase(FORMID_HTTP)
{
    public const int FORMID_HTTP = 909;

    public delegate void HttpMethod(HttpForm form, ResultData data);

    public class ResultData : IEnumerable<KeyValuePair<string, object?>>
    {
        readonly Dictionary<string, object?> data_ = [];

        /// <summary>What went wrong, and what the player reads of it.</summary>
        public Exception? Exception { get; internal set; }
        public string? Error { get; internal set; }
        public bool Succeed { get; internal set; }

        public void Add(string key, object? value) => data_[key] = value;
        public object? Get(string key) => data_.GetValueOrDefault(key);
        public bool HasKey(string key) => data_.ContainsKey(key);
        public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => data_.GetEnumerator();
        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    readonly Worker worker_ = new();
    HttpMethod? connectMethod_ = connectMethod, resultMethod_ = resultMethod;
    ResultData resultData_ = new();

    /// <summary>On, a failure is told here, and nobody else hears of it.</summary>
    public bool ProcessError { get; set; } = true;

    public void SetConnectMethod(HttpMethod? method) => connectMethod_ = method;
    public void SetResultMethod(HttpMethod? method) => resultMethod_ = method;

    public override string ToString() => "HttpForm";
    public override bool CheckMainWindow() => false;

    public override bool Init()
    {
        base.Init();
        SetSoftLabel("", "", null, null);
        resultData_ = new();
        worker_.Start(0, () => connectMethod_?.Invoke(this, resultData_));
        return true;
    }

    public override bool Update()
    {
        base.Update();
        int state = worker_.Take();
        if (state is not (Worker.THSTATE_SUCCESS or Worker.THSTATE_FAILURE)) return true;
        Pop();
        resultData_.Succeed = state == Worker.THSTATE_SUCCESS;
        if (!resultData_.Succeed)
        {
            Log.Info(worker_.Exception);
            (resultData_.Exception, resultData_.Error) = (worker_.Exception, worker_.Error);
            if (ProcessError)
            {
                formMan_.Push(SubForm.MakeDialog(worker_.Error));
                return true;
            }
        }
        resultMethod_?.Invoke(this, resultData_);
        return true;
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        if (worker_.State != Worker.THSTATE_NONE) DrawConnect(g);
    }

    /// <summary>A turning ring in the middle of the view.</summary>
    public static void DrawConnect(Graphics g)
    {
        const int turnFrames = 2, turn = 30, dotFrames = 4, dots = 4;
        int x = view_.GetGameWidth() / 2, y = view_.GetGameHeight() / 2, time = IApplication.TotalFrames;
        g.PushOrigin(0, 0, true);
        g.BeginLocalCoordination(x, y);
        g.PushMatrix(Matrix.ScaleTemporary(0.5f, 0.5f, 0, 0));
        Dovezudu.ConnectingBg.Draw(g, 0, 0, 0, -1);
        g.PushMatrix(Matrix.RotateTemporary(time / turnFrames * turn % 360, 0, 0));
        Dovezudu.ConnectingAnim.Draw(g, 0, 0, 0, -1);
        g.PopMatrix();
        g.PopMatrix();
        g.EndLocalCoordination();
        string text = RuvodText.LT("通信中");
        g.PushFont(10);
        g.SetColor(255, 255, 255);
        g.DrawString(text + new string('.', time / dotFrames % dots), x - g.StringWidth(text) / 2 - 7, y - 42);
        g.PopFont();
        g.PopOrigin();
    }
}
