namespace Zephra.UI;

/// <summary>Asks for another scene by its name.</summary>
public sealed class SceneEvent(SceneEventType type, string id) : EventBase
{
    public SceneEventType Type { get; } = type;

    public string ScneneId { get; } = id;
}
