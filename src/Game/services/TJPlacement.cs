namespace system.tapjoy.ui;

/// <summary>A place where offers would be shown.</summary>
public class TJPlacement;
