namespace Engine.Skeletons;

/// <summary>A band across which a picture takes on the turn of a bone: none of it at one height, all of it at the other.</summary>
public sealed record Joint(string Bone, float From, float To);
