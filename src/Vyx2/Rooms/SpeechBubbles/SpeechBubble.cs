using Engine.Drawing;

namespace Vyx2.Rooms;

/// <summary>A speech bubble on the screen that stays above a point of the room.</summary>
public sealed class SpeechBubble : WorldSpaceUiObject
{
    public SpeechBubble(SceneObject uiParent, Camera? worldCamera, SceneObject element)
        : base(uiParent, worldCamera)
    {
        BubbleBehaviour = element.Get<BubbleBehaviourBase>()!;
        BubbleBehaviour.Expired += () => Expired?.Invoke();
        SetUiElement(BubbleBehaviour);
    }

    public event Action? Expired;

    public BubbleBehaviourBase BubbleBehaviour { get; }

    public float DisplayTime
    {
        get => BubbleBehaviour.DisplayTime;
        set => BubbleBehaviour.DisplayTime = value;
    }
}
