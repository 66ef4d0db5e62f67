namespace Engine.Tweens;

/// <summary>Returns the value at a fraction of the way between two others.</summary>
public delegate T Blend<T>(T from, T to, float part);
