namespace form;

public partial class TitleForm;
