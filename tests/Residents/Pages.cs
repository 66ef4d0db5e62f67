/*
 * Builds a page from JSON in the open editor and saves it once for each language asked for.
 * LaysOut adds the background and then the things in list order, through AddAvatar, AddText or
 * AddItem, and puts each in its place. SavesThePage works on the page that is still open, so
 * LaysOut must come first; it only swaps the words and the title before saving. Both count through
 * the page's words by position, so the order of the texts ties the two steps together.
 */
using System.Numerics;
using Engine;
using Newtonsoft.Json.Linq;
using Plays;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Social;
using static Residents.Stage;

namespace Residents;

/// <summary>Lays the things of a page in the editor.</summary>
internal static class Pages
{
    /// <summary>Of letters at their own size.</summary>
    private const float LetterHeight = 0.77f;

    /// <summary>
    /// The share of the width that the longest translation may fill.
    /// </summary>
    private const float RoomForWords = 0.94f;
    private const float ShapeScale = 1.3f;

    private static UGCViewer Viewer => Editor.Get<UGCViewer>()!;

    public static void LaysOut(this Player maker, JObject page)
    {
        var text = page.ToString();
        maker.BeginsAPage().Finds(() => ArtbookShopController.Instance!.ShopController != null).WaitsFor(maker.Ask(() => LayOut(JObject.Parse(text))));
        maker.Waits(2);
    }

    /// <summary>Keeps the page as it reads in a language, and gives its id.</summary>
    public static string SavesThePage(this Player maker, JObject page, string language)
    {
        var text = page.ToString();
        return maker.WaitsFor(maker.Ask(() => Save(JObject.Parse(text), language)));
    }

    private static async Task<bool> LayOut(JObject page)
    {
        await Add(await Things.Find((string)page["background"]!));
        // Moves on only for things with letters: in a list of text, item, text, the texts get
        // words[0] and words[1].
        var words = 0;
        foreach (var thing in page["things"]!.Cast<JObject>())
        {
            var element = thing["avatar"] is not null ? await AddAvatar(thing, page)
                : thing["letters"] is not null ? await AddText(thing, page["words"]![words++]!)
                : await AddItem(thing);
            // Comes before Place, which measures where the middle of the element is now.
            if ((bool?)thing["flip"] == true)
                Editor.Manipulator.Flip(element);
            Place(element, thing);
        }

        Editor.Deselect();
        return true;
    }

    private static async Task<UGCElement> AddItem(JObject thing)
    {
        var element = await Add(await Things.Find((string)thing["item"]!));
        // A pair gives width and height separately and needs an element that is IResizable. A
        // single number sets only the longer side: 200 makes a wide thing 200 pixels wide.
        if (thing["size"] is JArray size)
        {
            // The rim of a shape grows with its scale, but not with its size.
            element.Transform.LocalScale = new Vector3(ShapeScale, ShapeScale, 1f);
            ((IResizable)element).SetSize(new Vector3((float)size[0] * Pixel, (float)size[1] * Pixel, 0f));
        }
        else
        {
            FitLongSide(element, (float)thing["size"]! * Pixel);
        }

        return element;
    }

    /// <summary>The letters get smaller where a language needs more room.</summary>
    private static async Task<UGCElement> AddText(JObject thing, JToken words)
    {
        var text = (UGCTextElement)await Add(await Things.Find("text_title"));
        text.SetFontAndMaterialIndex(1, thing["outline"] is null ? 0 : 1);
        text.SetAlignmentIndex(1);
        text.UpdateColors(Things.ToColors([(string)thing["colors"]![0]!, .. (string?)thing["outline"] is { } outline ? [outline] : Array.Empty<string>()]));

        // The scale starts from the wished letter height: 77 pixels give 77 / 0.77 = 100 times
        // Pixel. The loop can only lower it.
        var (width, scale) = ((float)thing["width"]! * Pixel, (float)thing["letters"]! * Pixel / LetterHeight);
        // Measures every translation, not just one, so that a single scale fits them all and Save
        // can change the language without sizing again. If the width is 3 and the text 4 long, the
        // limit is 3 / 4 * 0.94 = 0.705; spread over two lines it counts as 2 long, and the limit
        // is 1.41. The last translation stays in the text until Save replaces it.
        foreach (var translation in words.Children<JProperty>().Select(word => (string)word.Value!))
        {
            text.SetText(translation);
            var length = text.Box.Display.GetPreferredSize(0f, 0f).X * text.Box.RectTransform.LocalScale.X / ((int?)thing["lines"] ?? 1);
            scale = MathF.Min(scale, width / length * RoomForWords);
        }

        text.Transform.LocalScale = new Vector3(scale, scale, 1f);
        text.SetSize(new Vector3(width, 0f, 0f));
        return text;
    }

    private static async Task<UGCElement> AddAvatar(JObject thing, JObject page)
    {
        var profile = await ProfileManager.Instance.GetProfileFromCacheOrService((string)thing["profile"]!, default);
        var avatar = (AvatarElement)await Add(ArtbookProfileDataProvider.CreateProfile(profile!));
        // Only the maker's avatar takes the page's clothes and skin. The others keep what they
        // wear and at most get a hat, which Things.Find takes from the maker's inventory.
        if ((string?)thing["avatar"] == (string?)page["maker"])
            await avatar.GetAvatarModel()!.Wear(page["clothes"], (string?)thing["hat"], (string?)page["skin"]);
        else
            await avatar.GetAvatarModel()!.Wear(clothes: null, (string?)thing["hat"]);
        Editor.FitByHeight(avatar, (float)thing["size"]! * Pixel);
        if ((string?)thing["mood"] is { } mood)
            avatar.SetMood(new AvatarMoodModel { ItemRelation = await Things.Find(mood) });
        avatar.ApplyMood();
        if ((string?)thing["emote"] is { } emote)
            avatar.SetEmote(new AvatarEmoteModel { ItemRelation = await Things.Find(emote) });
        if ((string?)thing["carries"] is { } held)
            avatar.SetCarriable(new AvatarCarriableModel { ItemRelation = await Things.Find(held) });
        return avatar;
    }

    private static async Task<string> Save(JObject page, string language)
    {
        var words = 0;
        // Relies on AllElements giving the texts in the order in which LayOut added them;
        // otherwise words would land in the wrong text.
        foreach (var text in Editor.AllElements().OfType<UGCTextElement>())
            text.SetText((string)page["words"]![words++]![language]!);

        await App.Loop.Seconds(0.5);
        (Viewer.Title, Viewer.Privacy) = ((string)page["title"]![language]!, PrivacyStatusStrings.Private);
        return (await Viewer.Save(default)).Id!;
    }
}
