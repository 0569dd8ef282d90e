namespace system.form;

public class LoginForm : MyFormBase
{
    public LoginForm(int type) : base(911) { }
    public static string GetUsrObjId() => throw new NotImplementedException();
    public static bool IsLogined() => throw new NotImplementedException();
    public void OpenLoginPage() => throw new NotImplementedException();
    public void ResetUsrObjId() => throw new NotImplementedException();
}
