namespace main;

public partial class AppData;
