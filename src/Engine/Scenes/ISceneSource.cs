namespace Engine;

/// <summary>Knows the names of scenes and creates their objects.</summary>
public interface ISceneSource
{
    IReadOnlyList<string> Names { get; }

    /// <summary>Creates the root objects of the named scene in the scene that is active now.</summary>
    void Build(string name);
}
