namespace system.install.ui;

/// <summary>What became of asking for a bonus.</summary>
public class IbResult(int response, string message)
{
    public int GetResponse() => response;
    public string GetMessage() => message;
    public bool IsSuccess() => response == IbHelper.RESPONSE_RESULT_OK;
}
