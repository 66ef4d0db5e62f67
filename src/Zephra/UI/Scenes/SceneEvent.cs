namespace Zephra.UI;

/// <summary>Asks to change to the scene with a given name.</summary>
public sealed class SceneEvent(SceneEventType type, string id) : EventBase
{
    public SceneEventType Type { get; } = type;

    public string ScneneId { get; } = id;
}
