namespace Vyx2.Quests;

/// <summary>A screen that a page shows in a container of the layout.</summary>
[Authored]
public sealed class ContainerClassUiLoadable
{
    public string Container { get; set; } = "";

    public string Content { get; set; } = "";
}
