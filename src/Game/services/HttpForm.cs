namespace system.form;

public partial class HttpForm : MyFormBase
{
    public delegate void HttpMethod(HttpForm form, ResultData data);
    public bool ProcessError { get; set; }
    public HttpForm(HttpMethod? connectMethod, HttpMethod? resultMethod) : base(909) { }

    public class ResultData
    {
        public string? Error;
        public bool Succeed;
        public Exception? Exception;
        public void Add(string key, object? value) => throw new NotImplementedException();
        public object? Get(string key) => throw new NotImplementedException();
    }
}
