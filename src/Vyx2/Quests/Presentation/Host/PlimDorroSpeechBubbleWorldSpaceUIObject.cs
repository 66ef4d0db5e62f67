using System.Numerics;
using Engine.Drawing;
using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Keeps the host's bubble over him, and lets it go with him.</summary>
public sealed class PlimDorroSpeechBubbleWorldSpaceUIObject : WorldSpaceUiObject
{
    private const float Margin = 16f;

    /// <summary>What the words keep on each side of the stem.</summary>
    private const float StemRoom = 50f;

    private readonly SceneObject bubble;
    private readonly RectTransform element;
    private readonly RectTransform stem;

    public PlimDorroSpeechBubbleWorldSpaceUIObject(PlimDorroSpeechBubbleAnimator balloon, SceneObject uiParent, Camera? worldCamera)
        : base(uiParent, worldCamera)
    {
        UiElement = balloon;
        (bubble, element, stem) = (balloon.SceneObject, balloon.RectTransform, balloon.Stem);
    }

    /// <summary>Keeps the words inside the window while the host is in sight.</summary>
    public void Follow(Vector3 host)
    {
        if (!element.IsAlive())
            return;

        SetWorldPosition(host);
        var (place, half) = (element.AnchoredPosition, element.Width / 2f);
        var nearest = half + Margin;
        var inside = Math.Clamp(place.X, nearest, MathF.Max(nearest, CanvasSize.X - nearest));
        var shift = Math.Clamp(inside - place.X, StemRoom - half, half - StemRoom);
        element.AnchoredPosition = place with { X = place.X + shift };
        stem.AnchoredPosition = stem.AnchoredPosition with { X = -shift };
    }

    public void SetEnabled(bool enabled) => bubble.OrNull()?.SetActive(enabled);
}
