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

    /// <summary>How much of him there is on each side of the bubble.</summary>
    private const float HostWidth = 110f;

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
        var (nearest, room) = (half + Margin, half - StemRoom);
        var seen = Math.Clamp(place.X, -HostWidth, CanvasSize.X + HostWidth);
        var x = Math.Clamp(seen, nearest, MathF.Max(nearest, CanvasSize.X - nearest)) + place.X - seen;
        element.AnchoredPosition = place with { X = x };
        stem.AnchoredPosition = stem.AnchoredPosition with { X = Math.Clamp(place.X - x, -room, room) };
    }

    public void SetEnabled(bool enabled) => bubble.OrNull()?.SetActive(enabled);
}
