using Engine.Drawing;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Lets the sprite beside it look different while a switch of the town is on: under snow, say.</summary>
public sealed class CoveredPicture : Component
{
    private Sprite? bare;

    /// <summary>The first whose switch is on is shown.</summary>
    public List<PictureCover> Covers { get; set; } = [];

    /// <param name="isOn">What a switch says.</param>
    public void Follow(Predicate<string> isOn)
    {
        var renderer = this.Get<SpriteRenderer>()!;
        bare ??= renderer.Sprite;
        renderer.Sprite = Covers.Find(cover => isOn(cover.Switch)) is { } cover ? (Sprite)App.Resources.Resolve(typeof(Sprite), cover.Sprite) : bare;
    }

    protected override void OnCreated() => Follow(RemoteConfigData.GetBoolValue);
}
