/*
 * Applies one track's curve to one object. LayerPlayer calls Show when a state begins and whenever
 * it advances, with a time already looped or limited to the clip's length. Show evaluates the
 * curve there, and the track's property decides which part of the object takes the value.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Engine.Animation;

/// <summary>An animation track together with the object that it changes.</summary>
internal sealed class TrackTarget(AnimationTrack track, Transform transform)
{
    /// <summary>
    /// These three are looked up once, so a component added later is not noticed. Each may be
    /// missing or destroyed, hence the checks before use.
    /// </summary>
    private readonly CanvasGroup? group = transform.Get<CanvasGroup>();
    private readonly Graphic? graphic = transform.Get<Graphic>();
    private readonly SpriteRenderer? renderer = transform.Get<SpriteRenderer>();

    public void Show(float time)
    {
        if (!transform.IsAlive())
            return;

        var value = track.Curve.Evaluate(time);
        switch (track.Property)
        {
            case AnimatedProperty.PositionX:
                // Null keeps the other axis as it is, so separate tracks can move X and Y.
                Move(value, null);
                break;
            case AnimatedProperty.PositionY:
                Move(null, value);
                break;
            case AnimatedProperty.PositionZ:
                transform.LocalPosition = transform.LocalPosition with { Z = value };
                break;
            case AnimatedProperty.Rotation:
                transform.LocalRotation = Maths.FromEuler(new Vector3(0f, 0f, value));
                break;
            case AnimatedProperty.Scale:
                transform.LocalScale = new Vector3(value, value, transform.LocalScale.Z);
                break;
            case AnimatedProperty.ScaleX:
                transform.LocalScale = transform.LocalScale with { X = value };
                break;
            case AnimatedProperty.ScaleY:
                transform.LocalScale = transform.LocalScale with { Y = value };
                break;
            case AnimatedProperty.Alpha:
                ShowAlpha(value);
                break;
            case AnimatedProperty.Active:
                // A curve has only numbers, so 0.5 and above means active and 0.49 inactive.
                transform.SceneObject.SetActive(value >= 0.5f);
                break;
            case AnimatedProperty.Sprite:
                // The value is cut to an index and held within the list: with three sprites, 1.9
                // shows the second, 7 the third and -2 the first. An empty list makes Clamp throw.
                ShowSprite(track.Sprites[Math.Clamp((int)value, 0, track.Sprites.Count - 1)]);
                break;
        }
    }

    private void Move(float? x, float? y)
    {
        // In a RectTransform the anchored position is animated instead of the local one.
        if (transform is RectTransform rect)
            rect.AnchoredPosition = new Vector2(x ?? rect.AnchoredPosition.X, y ?? rect.AnchoredPosition.Y);
        else
            transform.LocalPosition = new Vector3(x ?? transform.LocalPosition.X, y ?? transform.LocalPosition.Y, transform.LocalPosition.Z);
    }

    private void ShowAlpha(float value)
    {
        // Only the first living one of group, graphic and renderer takes the alpha.
        if (group.IsAlive())
            group.Alpha = value;
        else if (graphic.IsAlive())
            graphic.Color = graphic.Color.WithAlpha(value);
        else if (renderer.IsAlive())
            renderer.Color = renderer.Color.WithAlpha(value);
    }

    private void ShowSprite(Sprite sprite)
    {
        // A graphic that is not an Image cannot take a sprite, so the renderer is tried next.
        if (graphic is Image image && image.IsAlive())
            image.Sprite = sprite;
        else if (renderer.IsAlive())
            renderer.Sprite = sprite;
    }
}
