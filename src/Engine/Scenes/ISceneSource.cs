namespace Engine;

/// <summary>Knows the scenes of the build and makes their objects.</summary>
public interface ISceneSource
{
    IReadOnlyList<string> Names { get; }

    /// <summary>Makes the scene's root objects in the scene that is active at the call.</summary>
    void Build(string name);
}
