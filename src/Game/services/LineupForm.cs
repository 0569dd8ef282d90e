namespace system.form;

public class LineupForm : MyFormBase
{
    public LineupForm(int type) : base(903) { }
}
