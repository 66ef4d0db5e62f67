namespace Engine;

/// <summary>A scene source whose scene consists of a copy of one template.</summary>
public sealed class TemplateScene(SceneObject root) : ISceneSource
{
    public IReadOnlyList<string> Names => [];

    public void Build(string name) => root.Instantiate();
}
