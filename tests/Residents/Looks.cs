/*
 * Dresses the avatar from a JSON look, chooses what surrounds it and publishes the result to
 * everybody under its English title. MakesTheLook drives the screens from the test, while Choose
 * and IsReady run inside the program, so the look crosses as text and is parsed there.
 */
using Engine;
using Newtonsoft.Json.Linq;
using Plays;
using Vyx2.Avatars;
using Vyx2.Shops;

namespace Residents;

/// <summary>Composes a look of the list on the phone of the wardrobe.</summary>
internal static class Looks
{
    public static void MakesTheLook(this Player maker, JObject look)
    {
        var text = look.ToString();
        maker.OpensTheWardrobe().Finds(() => SkeletalAvatarPreview.Instance!.IsInitialized).Does(() => VyxAvatarModel.Active!.Wear(JObject.Parse(text)["clothes"], (string?)JObject.Parse(text)["skin"]));
        // What Choose clicks may still have to load, so readiness is asked for twice; the wait
        // lets loading begin before the second look.
        maker.Clicks("Create Looks Button").Sees("tag_mood").Finds(() => IsReady()).Does(() => Choose(JObject.Parse(text))).Waits(1).Finds(() => IsReady());
        maker.Clicks("Publish").Types((string)look["title"]!["en"]!, into: "What is your look called?").Clicks("Everybody").Clicks("Publish").Sees("All done!");
    }

    private static DressingRoomLooksViewer Viewer() => App.Scenes.Find<DressingRoomLooksViewer>()!;

    private static bool IsReady() => Viewer() is { IsLoadingBackground: false } viewer && viewer.GetBackgroundElement() is not null && viewer.IsAvatarReady();

    private static async Task Choose(JObject look)
    {
        foreach (var kind in (string[])["backdrop", "mood", "emote", "carries"])
        {
            if ((string?)look[kind] is { } thing)
                CurrentLooksEditor.Value!.OnShopItemClicked(await Things.Find(thing));
        }
    }
}
