/*
 * Scales the cell's content to the size for its selection state, at once or by a tween from the
 * shared config.
 */
using System.Numerics;
using Engine.Tweens;

namespace Vyx2.Shops;

/// <summary>Makes a cell larger while its item is selected.</summary>
public sealed class GenericItemRendererScaler : Component
{
    private Tween? tween;

    [Authored]
    private Transform ContentContainer { get; set; } = null!;

    public void SetIsSelected(bool isSelected, bool useTween)
    {
        var tweens = ConfigProvider.Instance.DressingRoomTweens;
        // A tween still running would overwrite the scale set below.
        tween?.Kill();
        if (useTween)
            tween = tweens.Play(ContentContainer, isSelected);
        else
            ContentContainer.LocalScale = new Vector3(tweens.ScaleOf(isSelected));
    }
}
