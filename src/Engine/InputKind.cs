namespace Brenquist.Engine;

/// <summary>What <see cref="InputState.Send"/> can pretend.</summary>
public enum InputKind { Press, Release, Move, Wheel, Text, Finger, Focus, Blur, Minimise, Restore, Close, Resize }
