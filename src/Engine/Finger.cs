namespace Brenquist.Engine;

/// <summary>A finger on the screen; positions and movements in pixels, y down.</summary>
public readonly record struct Finger(int Id, float X, float Y, float DX, float DY, float Seconds, FingerPhase Phase);

public enum FingerPhase { Began, Moved, Still, Ended, Cancelled }
