using Engine.Tweens;

namespace Vyx2.Rooms;

/// <summary>Settings for how the colour picker of a <see cref="PhysicalShop"/> and its button appear and disappear.</summary>
public sealed class PhysicalShopConfig : ConfigAsset
{
    public float ColorPickerTweenDuration { get; set; } = 0.3f;

    public Ease ColorPickerEase { get; set; } = Ease.InCubic;

    public ButtonTween ColorPickerButtonTweenConfig { get; set; } = new();

    [Authored]
    public sealed class ButtonTween
    {
        public float ShowDuration { get; init; }

        public Ease ShowEase { get; init; }

        public float HideDuration { get; init; }

        public Ease HideEase { get; init; }
    }
}
