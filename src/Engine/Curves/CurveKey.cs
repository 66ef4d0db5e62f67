namespace Engine;

/// <summary>A point that a curve goes through, with its slope before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0f, float OutTangent = 0f);
