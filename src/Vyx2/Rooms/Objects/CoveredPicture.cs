using Engine.Drawing;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Replaces the sprite on the same object while a switch of the remote configuration is on, for example by a snowy version.</summary>
public sealed class CoveredPicture : Component
{
    private Sprite? bare;

    /// <summary>The possible replacements. The first one whose switch is on is used.</summary>
    public List<PictureCover> Covers { get; set; } = [];

    /// <param name="isOn">Tells whether the switch with this name is on.</param>
    public void Follow(Predicate<string> isOn)
    {
        var renderer = this.Get<SpriteRenderer>()!;
        bare ??= renderer.Sprite;
        renderer.Sprite = Covers.Find(cover => isOn(cover.Switch)) is { } cover ? (Sprite)App.Resources.Resolve(typeof(Sprite), cover.Sprite) : bare;
    }

    protected override void OnCreated() => Follow(RemoteConfigData.GetBoolValue);
}
