using Engine.Drawing;
using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Keeps the host's bubble over him, and lets it go with him.</summary>
public sealed class PlimDorroSpeechBubbleWorldSpaceUIObject : WorldSpaceUiObject
{
    private readonly SceneObject bubble;

    public PlimDorroSpeechBubbleWorldSpaceUIObject(RectTransform element, SceneObject uiParent, Camera? worldCamera)
        : base(uiParent, worldCamera)
    {
        UiElement = element;
        bubble = element.SceneObject;
    }

    public void SetEnabled(bool enabled) => bubble.OrNull()?.SetActive(enabled);
}
