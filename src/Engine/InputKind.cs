namespace Brenquist.Engine;

/// <summary>What <see cref="InputState.Send"/> can pretend.</summary>
public enum InputKind { Press, Release, Move, Wheel, Text, Finger, Stick, PlugIn, PlugOut, Minimise, Restore, Close, Resize }
