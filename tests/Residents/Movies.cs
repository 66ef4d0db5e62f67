/*
 * Films a movie described in JSON with the game's movie editor and returns the id of the saved
 * creation. MakesTheMovie opens the editor, runs Film over the clips, then Save. For each clip,
 * Film has Show bring in the listed things, deletes whatever else is still visible, and lets
 * Direct size, place and move each thing, with Act for the avatars. The dictionary of known
 * elements lasts for the whole film, so a thing seen before is used again and brings its earlier
 * state along. WorkList.Introduce must have written the skin and profile entries into the JSON
 * beforehand.
 */
using System.Numerics;
using Engine;
using Newtonsoft.Json.Linq;
using Plays;
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Social;
using static Residents.Stage;

namespace Residents;

/// <summary>Makes a movie in the studio, clip by clip. Each clip names all that it shows, from back to front.</summary>
internal static class Movies
{
    private static MovieEditor Studio => (MovieEditor)Editor;

    private static MovieViewer Viewer => Studio.Get<MovieViewer>()!;

    private static MovieClip Clip => Studio.SelectedClip!;

    /// <summary>Gives the id of the movie. Its pictures have no words in them.</summary>
    public static string MakesTheMovie(this Player maker, JObject movie)
    {
        var text = movie.ToString();
        // Film needs both conditions: it takes the single avatar of the new movie for the maker's,
        // and Stage.Add goes through the shop controller.
        maker.Does(() => Begin()).Finds(() => ArtBookEditor.Instance is MovieEditor { AvatarCount: 1 }).Finds(() => ArtbookShopController.Instance!.ShopController != null);
        maker.WaitsFor(maker.Ask(() => Film(JObject.Parse(text))));
        return maker.Waits(2).WaitsFor(maker.Ask(() => Save(JObject.Parse(text))));
    }

    /// <summary>Newcomers find no way into the studio yet.</summary>
    private static Task Begin() => UGCManager.Instance.CreateNew(UGCTypeStrings.Movies);

    private static async Task<bool> Film(JObject movie)
    {
        Dictionary<string, UGCElement> known = new() { [Current.Profile!.Name!] = Avatars().Single() };
        await Avatars().Single().GetAvatarModel()!.Wear(clothes: null, (string?)movie["skin"]);
        // One entry is taken for each clip with a speaker. If only the first and third clips have
        // one, they get words[0] and words[1]; too few entries make Dequeue throw.
        var words = new Queue<JToken>(movie["words"]!);
        foreach (var (index, clip) in movie["clips"]!.Cast<JObject>().Index())
        {
            if (index > 0)
                Studio.CreateNewClip();
            Clip.SetTime((float)clip["seconds"]!);
            List<UGCElement> shown = [];
            // The background goes first, as an item, and so ends up behind the rest. Skip(1)
            // further down drops it again, which keeps things and elements paired.
            foreach (var thing in clip["things"]!.Cast<JObject>().Prepend(new JObject { ["item"] = clip["background"] }))
                shown.Add(await Show(thing, known));
            // ToList ends the reading of the tracks before the first deletion, because Visible is
            // lazy. Visible passes over music, so a song is not deleted here.
            foreach (var former in Visible().Except(shown).ToList())
                Studio.DeleteElement(former);

            foreach (var (thing, element) in clip["things"]!.Cast<JObject>().Zip(shown.Skip(1)))
                await Direct(element, thing);
            if ((string?)clip["song"] is { } song)
                await Add(await Things.Find(song));
            // The speaker must be the maker or have been shown by now, otherwise the lookup
            // throws.
            if ((string?)clip["by"] is { } speaker)
                Clip.AddSubtitle(new SubtitleModel { ActorElementId = known[speaker].Id, Text = (string)words.Dequeue()["en"]! });
            await App.Loop.Seconds(0.5);
        }

        foreach (var (index, avatar) in Avatars().Index())
        {
            Viewer.SetActorName(avatar.Id, known.First(entry => entry.Value == avatar).Key);
            Viewer.SetActorSubtitleColor(avatar.Id, EditRolePopup.Colors[index]);
        }

        Studio.Deselect();
        Viewer.StopAndGoToFirstFrame();
        return true;
    }

    private static IEnumerable<AvatarElement> Avatars() => Studio.AllElements().OfType<AvatarElement>();

    private static IEnumerable<UGCElement> Visible() => Clip.Tracks.OfType<VisibilityTrack>().Where(track => track.Visible && track.Element is not MusicElement).Select(track => track.Element!);

    /// <param name="thing">What the list says of it.</param>
    /// <param name="known">What the movie has already, by its name.</param>
    private static async Task<UGCElement> Show(JObject thing, Dictionary<string, UGCElement> known)
    {
        // The whole text is the key, colours included: one id in two colours makes two elements,
        // while the same text twice in a clip gives the same element.
        var name = (string)(thing["avatar"] ?? thing["item"])!;
        if (known.TryGetValue(name, out var element))
            Studio.SetSelectedElement(element);
        else if (thing["avatar"] is not null)
            known[name] = element = await Add(ArtbookProfileDataProvider.CreateProfile((await ProfileManager.Instance.GetProfileFromCacheOrService((string)thing["profile"]!, default))!));
        else
            known[name] = element = await Add(await Things.Find(name));
        if (!element.Static)
            Studio.Manipulator.BringToFront(element);
        return element;
    }

    private static async Task Direct(UGCElement element, JObject thing)
    {
        if (element is AvatarElement avatar)
        {
            Studio.FitByHeight(avatar, (float)thing["size"]! * Pixel);
            await Act(avatar, thing);
        }
        else
        {
            FitLongSide(element, (float)thing["size"]! * Pixel);
            (element as PropAs2DElement)?.SetAnimationState(thing["to"] is null ? "idle" : "walk");
        }

        if ((bool?)thing["flip"] == true)
            Studio.Manipulator.Flip(element);
        // Place turns an element on from the rotation it has. Without this reset, an element used
        // in several clips would add up its turns.
        element.Transform.Rotation = Studio.Manipulator.Camera.Transform.Rotation;
        Place(element, thing);
        var (place, way) = (element.Transform, TrackOf<PositionTrack>(element).GetTypedModel());
        var (scale, turn) = (TrackOf<ScaleTrack>(element).GetTypedModel(), TrackOf<RotationTrack>(element).GetTypedModel());
        scale.Start = place.LocalScale;
        scale.End = place.LocalScale;
        turn.Start = place.LocalRotation;
        turn.End = place.LocalRotation;
        (way.Start, way.End) = (place.LocalPosition, place.LocalPosition);
        if (thing["to"] is not { } to)
            return;

        // Place moves the element itself, so its position can be read again as the end of the way.
        // With "at" [100, 400] and "to" [500, 400] it goes from 220 pixels left of the middle to
        // 180 right of it. The turn of 0 keeps the rotation already set.
        Place(element, new JObject(thing) { ["at"] = to, ["turn"] = 0 });
        way.End = place.LocalPosition;
    }

    private static async Task Act(AvatarElement avatar, JObject thing)
    {
        // The avatar may come from an earlier clip, so mood, emote and carried thing are each set
        // or cleared, even when the list does not name them.
        avatar.SetMood(new AvatarMoodModel { Name = "default", ItemRelation = (string?)thing["mood"] is { } mood ? await Things.Find(mood) : null });
        avatar.ResetEmote();
        avatar.SetMoodState(thing["to"] is null ? "idle" : "walk");
        avatar.ApplyMood();
        if ((string?)thing["emote"] is { } emote)
            avatar.SetEmote(new AvatarEmoteModel { ItemRelation = await Things.Find(emote) });
        var held = (string?)thing["carries"];
        if (held is not null || !string.IsNullOrEmpty(avatar.Carriable?.Name))
            avatar.SetCarriable(held is null ? null : new AvatarCarriableModel { ItemRelation = await Things.Find(held) });
    }

    /// <summary>
    /// Throws if the selected clip has no such track for the element, so Show has to come before
    /// Direct.
    /// </summary>
    private static T TrackOf<T>(UGCElement element)
        where T : Track => Clip.Tracks.OfType<T>().First(track => track.Element == element);

    private static async Task<string> Save(JObject movie)
    {
        (Viewer.Title, Viewer.Privacy) = ((string)movie["title"]!["en"]!, PrivacyStatusStrings.Private);
        return (await Viewer.Save(default)).Id!;
    }
}
