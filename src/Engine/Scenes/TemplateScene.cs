namespace Engine;

/// <summary>A scene that is one template.</summary>
public sealed class TemplateScene(SceneObject root) : ISceneSource
{
    public IReadOnlyList<string> Names => [];

    public void Build(string name) => root.Instantiate();
}
