namespace Engine.Skeletons;

/// <summary>
/// A joint at which pictures bend. Points at the height From do not follow the bone's
/// rotation, points at the height To follow it fully.
/// </summary>
public sealed record Joint(string Bone, float From, float To);
