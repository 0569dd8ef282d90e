namespace form;

public partial class BootForm;
