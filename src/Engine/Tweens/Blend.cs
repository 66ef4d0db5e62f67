namespace Engine.Tweens;

/// <summary>Gives the value at a part of the way.</summary>
public delegate T Blend<T>(T from, T to, float part);
