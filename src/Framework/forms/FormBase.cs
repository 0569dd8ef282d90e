namespace ruvod.vavoz.form;

/// <summary>One screen.</summary>
public partial class FormBase
{
    public int formProcMode_;
    public string? leftSoftLabel_ = "", rightSoftLabel_ = "";

    public List<UIComponent> Components { get; } = [];

    public virtual int DoGetTouchValue(int type, int index) => GetTouchValue(type, index);
    public virtual void DoSetTouchValue(int type, int value) => SetTouchValue(type, value);
    public virtual int GetTouchValue(int type, int index) => 0;
    public virtual void SetTouchValue(int type, int value) { }
}
