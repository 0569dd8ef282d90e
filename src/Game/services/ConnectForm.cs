namespace system.form;

public class ConnectForm : MyFormBase
{
    public static volatile bool close_;
    public ConnectForm() : base(902) { }
    public static void DrawConnect(Graphics g) => throw new NotImplementedException();
}
