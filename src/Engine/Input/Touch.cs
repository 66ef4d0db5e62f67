using System.Numerics;

namespace Engine.Input;

/// <summary>A finger on the screen; positions are pixels from the lower-left corner.</summary>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Delta);
