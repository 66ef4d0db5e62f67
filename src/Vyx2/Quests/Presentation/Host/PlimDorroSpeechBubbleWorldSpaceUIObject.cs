using System.Numerics;
using Engine.Drawing;
using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>
/// Keeps the host's speech bubble above him without covering faces, buttons or what others say. Hidden if there is no space or the host is outside the screen.
/// </summary>
public sealed class PlimDorroSpeechBubbleWorldSpaceUIObject : WorldSpaceUiObject
{
    private const double SecondsBetweenArrangements = 0.1;

    private readonly SceneObject bubble;
    private readonly RectTransform element;
    private readonly RectTransform stem;
    private readonly Rect restingStem;
    private Vector2 shift;
    private double nextArrangement;

    public PlimDorroSpeechBubbleWorldSpaceUIObject(PlimDorroSpeechBubbleAnimator balloon, SceneObject uiParent, Camera? worldCamera)
        : base(uiParent, worldCamera)
    {
        UiElement = balloon;
        bubble = balloon.SceneObject;
        element = balloon.RectTransform;
        stem = balloon.Stem;
        restingStem = new Rect(stem.AnchoredPosition, stem.SizeDelta);
    }

    public void Follow(Vector3 host)
    {
        if (!element.IsAlive())
            return;

        SetWorldPosition(host);
        if (App.Clock.Time >= nextArrangement && ChatRoomSpeechBubbles.Instance is { } bubbles)
        {
            nextArrangement = App.Clock.Time + SecondsBetweenArrangements;
            var (stack, place) = (bubbles.CreateStackBesideBubbles(), new Rect(element.AnchoredPosition - new Vector2(element.Width / 2f, 0f), element.Size));
            shift = stack.Place(place, shift);
            var (arranged, isInSight) = (place with { X = place.X + shift.X, Y = place.Y + shift.Y }, new Rect(Vector2.Zero, CanvasSize).Contains(element.AnchoredPosition));

            // What the host says on his banner would lie over the bubble. Moved down, the bubble would cover the host himself.
            var isSpeaking = Managers.ViewManager.GetExistingViewByType<HostNotificationView>() is not null;
            var hasRoom = !isSpeaking && shift.Y >= 0f && arranged.XMin >= 0f && arranged.XMax <= CanvasSize.X && !stack.CoversFace(arranged);
            element.LocalScale = isInSight && hasRoom ? Vector3.One : Vector3.Zero;
        }

        element.AnchoredPosition += shift;
        stem.AnchoredPosition = restingStem.Min - shift;
        stem.SizeDelta = restingStem.Size + new Vector2(0f, MathF.Max(0f, shift.Y));
    }

    public void SetEnabled(bool enabled) => bubble.OrNull()?.SetActive(enabled);
}
