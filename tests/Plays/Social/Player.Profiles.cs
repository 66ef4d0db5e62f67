using System.Numerics;
using Engine;
using Vyx2.Creations;
using Vyx2.Shops;
using Vyx2.Social;
using Zephra.Core;

namespace Plays;

public sealed partial class Player
{
    /// <summary>The other must stand still and alone.</summary>
    public Player ClicksAvatarOf(Player other)
    {
        var place = other.Place;
        SeesStanding(other, place.X, place.Z);
        var (x, z) = (place.X, place.Z);
        return PointsAt(
            other.Name,
            () => App.Stage.MainCamera!.WorldToScreen(new Vector3(x, 1f, z)).AsVector2() is var at && Aim.IsClearOfUI(at) ? (at, "") : (null, "it cannot be reached"),
            whenHindered: () => PullsToTheMiddle(Ask(() => Aim.OnScreen(x, z)))).Click();
    }

    /// <summary>Without looking for his avatar, which may stand anywhere or be away.</summary>
    public Player OpensProfileOf(string profileId) => Does(() =>
    {
        ProfilePopupManager.Show(profileId);
        return Task.CompletedTask;
    }).SeesProfileOf(profileId);

    public Player SeesProfileOf(string profileId) => Finds(() => ProfilePopup.Instance is { LoadingIndicator.ActiveSelf: false } popup && popup.GetProfileId() == profileId);

    /// <summary>Waits until the open profile's stage holds exactly these things, named in the order of the alphabet.</summary>
    public Player SeesOnStage(string things) => Until(() => Ask(() => string.Join(" ", OnStage().Order())) is var there && there == things ? null : $"sees on the stage: {there}");

    /// <summary>Clicks the cell of an item in a shop, or else the first one.</summary>
    public Player Picks(string? itemId = null) => PointsAt(itemId ?? "anything", () =>
        Aim.Clickables().Where(one => one.Thing.GetInParents<VYX2ItemCell>()?.GetItemRelation()?.ItemId is { } item && item == (itemId ?? item)).ToArray() is [var (_, place), ..]
            ? (place, "")
            : (null, "no cell that can be reached shows it")).Click();

    public Player Speaks(string language) => Does(() =>
    {
        var spoken = new TaskCompletionSource();
        Managers.LocalizationManager.LoadLanguage(language, () => spoken.TrySetResult());
        return spoken.Task;
    });

    private static IEnumerable<string?> OnStage() => ProfilePopup.Instance!.ProfilePopupDisplayer.CustomizationViewer.AllElements().Select(element => element.GetModel() switch
    {
        MoodElementModel mood => mood.GraphicsKey,
        EmoteElementModel emote => emote.GraphicsKey,
        SpriteElementModel background => background.GraphicsKey,
        CarriableElementModel held => $"{held.GraphicsKey}:{held.AnimationType}",
        PropAs2DElementModel pet => pet.PropModel?.AssetName,
        _ => "?",
    });
}
