namespace Zephra.Scenes;

/// <summary>Describes a scene to change to.</summary>
public sealed class SceneContextData;
