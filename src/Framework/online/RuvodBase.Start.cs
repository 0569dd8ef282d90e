namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public static bool IsRegistered => throw new NotImplementedException();
    public string host_ = "";
    public string netUserId_ = "";
    public int appliVersion_;
    public void Init(int version, string developHost, string publicHost, byte[]? state, int networkLevel) => throw new NotImplementedException();
    public void Start() => throw new NotImplementedException();
    public void Reboot() => throw new NotImplementedException();
    public int GetAppliVersion() => throw new NotImplementedException();
    public int GetLatestVersion() => throw new NotImplementedException();
    public int GetStartCount() => throw new NotImplementedException();
    public virtual void OnInit() { }
    public virtual void OnStart() { }
    public void AccessCounter(int type, string name, int up = 1, bool save = true) => throw new NotImplementedException();
}
