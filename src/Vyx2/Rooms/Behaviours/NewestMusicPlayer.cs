/*
 * Stops the ambient sound at once, then asks the home shop for a single music listing and plays
 * its song as the new ambient sound, under a token tied to the component's lifetime.
 */
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>Plays in a room the newest song that players can buy for their homes.</summary>
public sealed class NewestMusicPlayer : Component
{
    private const float FadeSeconds = 1f;

    public float Volume { get; set; }

    protected override void OnCreated()
    {
        Managers.AudioManager.StopAmbientSound(0f);
        Play(Lifetime).Detach("The newest song is not played");
    }

    private async Task Play(CancellationToken token)
    {
        var shop = await Services.Require<IManagedShopService>().LookUpShop("shop_vyx_home", null, token);
        var listings = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, [ItemTags.Music], page: 1, pageSize: 1, token);
        // Without a listing or a song the method ends here, and the ambient sound that OnCreated
        // stopped is not resumed.
        if (listings.OfType<MusicItemRelation>().FirstOrDefault()?.Asset is not { } song)
            return;

        if (RoomViewer.Instance?.GetModel<RoomModel>() is { } room)
            room.AmbientMusic = song;
        Managers.AudioManager.PlayAmbientSound(song, Volume, FadeSeconds);
    }
}
