using System.Numerics;
using Engine.Text;
using Engine.UI;
using Plays;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Core;

namespace Engine.Testing;

/// <summary>What is true of each screen while nothing moves on it.</summary>
internal static class ScreenTruths
{
    /// <summary>Pixels by which two controls may lie over each other, as their corners and shadows do.</summary>
    private const float Touching = 8f;

    private const float ScrollSlack = 1f;

    /// <summary>Small places for words of players, which end in dots when they are long.</summary>
    private static readonly string[] PlacesForNames =
    [
        "/ActivityBarItemRenderer/Name", "/Creation/Title", "/Creation/Maker/Name", "/WearLooksRenderer/ContentContainer/Title", "/Status/Title", "/What it is about/Title", "/Rejected comment/Background/Label", "/Home owner/Card/Name", "/Home/Title", "/home/label/Text", "/MessengerConversationItemRenderer/Last message",
    ];

    private const string Apology = "the screen says ";
    private const string Forgotten = "nobody offers the unsaved work of the kind ";

    /// <summary>The texts for failures that have no words of their own.</summary>
    private static readonly string[] Apologies =
    [
        "ZEP_GENERIC_ERROR", "ZEP_GENERIC_LOGIN_ERROR", "ZEP_PURCHASE_WENT_WRONG", "ZEP_STORE_ERROR_UNKNOWN", "VYX2_SOMETHINGWENTWRONG", "SORRY_SOMETHING_WENT_WRONG",
    ];

    /// <summary>Whether this may be so after the backend has failed.</summary>
    public static bool IsExcusedByFailures(string lie) => lie.Contains(Apology, StringComparison.Ordinal) || lie.Contains(Forgotten, StringComparison.Ordinal);

    public static IEnumerable<string> FindLies() => [.. FindApologies(), .. Eye.Flaws().Where(flaw => !PlacesForNames.Any(place => flaw.EndsWith(place, StringComparison.Ordinal))), .. ListsPastTheirEnd(), .. CoveredPartsOfMainScreen(), .. HandsAtNothing()];

    /// <summary>What may be untrue for some seconds, and never for ten.</summary>
    public static IEnumerable<string> FindLastingLies() => [.. FindLies(), .. HiddenHands(), .. ForgottenWork(), .. ShieldsWithoutHint()];

    private static IEnumerable<string> FindApologies()
    {
        var apologies = Apologies.Select(key => ServiceLocator.GetInstance<ILocalizationManager>().Translate(key)).ToHashSet();
        return App.Scenes.FindAll<TextGraphic>().Where(text => apologies.Contains(Eye.WordsOf(text)) && Eye.Sees(text)).Select(text => $"{Apology}\"{Eye.WordsOf(text)}\"");
    }

    private static IEnumerable<string> ListsPastTheirEnd()
    {
        foreach (var list in App.Scenes.FindAll<ScrollView>().Where(list => list is { IsActiveAndEnabled: true, IsDragged: false } && Eye.AlphaOf(list) > 0f))
        {
            if (list.Content is { } content && list.Movement != ScrollMovement.Unrestricted && IsPastItsEnd(list, content))
                yield return $"the list {Eye.PathOf(list.Transform)} stands past its end";
        }
    }

    private static bool IsPastItsEnd(ScrollView list, RectTransform content)
    {
        var (view, position) = (list.Viewport.Size, list.NormalizedPosition);
        return (list.Horizontal && IsPast(position.X, content.Width - view.X)) || (list.Vertical && IsPast(position.Y, content.Height - view.Y));
    }

    private static bool IsPast(float position, float hidden) => hidden > 0f && (position * hidden < -ScrollSlack || (position - 1f) * hidden > ScrollSlack);

    /// <summary>Only between screens: what a screen opens over the main one may cover it.</summary>
    private static IEnumerable<string> CoveredPartsOfMainScreen()
    {
        if (!Notices.IsCalm)
            yield break;

        var controls = App.Scenes.FindAll<Control>().Where(control => control.IsInteractable && Eye.AlphaOf(control) > 0.5f)
            .Select(control => (Control: control, Part: PartOfMainScreen(control), Area: Eye.AreaOf(control))).Where(one => one.Part is not null).ToList();
        for (var i = 0; i < controls.Count; i++)
        {
            foreach (var other in controls.Skip(i + 1).Where(other => other.Part != controls[i].Part && Overlap(other.Area, controls[i].Area)))
                yield return $"{Eye.PathOf(other.Control.Transform)} and {Eye.PathOf(controls[i].Control.Transform)} cover each other";
        }
    }

    /// <summary>Below the tip of each hint lies something that takes a click, or the room.</summary>
    private static IEnumerable<string> HandsAtNothing()
    {
        foreach (var hand in Hands().Where(Eye.Sees))
        {
            if (App.Events.RayCastAll(Eye.PivotOf(hand.Transform.Parent!)) is [{ IsUI: true } top, ..] && !TakesClick(top.Object))
                yield return $"a hand points at {Eye.PathOf(top.Object.Transform)}, which cannot be pressed";
        }
    }

    private static bool TakesClick(SceneObject part) =>
        part.GetInParents<ShieldController>() is null && Aim.HandlerOf(part.Transform) is { } handler && handler.SceneObject.Get<Control>() is not { IsInteractable: false };

    /// <summary>Those above other players leave the window with them.</summary>
    private static IEnumerable<string> HiddenHands() =>
        Hands().Where(hand => !Eye.BelongsToTheRoom(hand.Transform) && !Eye.Sees(hand)).Select(hand => $"a hand is out of sight in {Eye.PathOf(hand.Transform)}");

    private static IEnumerable<Image> Hands() => App.Scenes.FindAll<Image>().Where(image => image.Sprite?.Name == "hand" && Eye.AlphaOf(image) > 0f);

    /// <summary>
    /// Each start offers it once. Whoever stands in a room has taken it up, given it up or been asked whether to keep it. Only a look waits on for a player
    /// who has closed the wardrobe before it was there again.
    /// </summary>
    private static IEnumerable<string> ForgottenWork() => Notices.IsCalm && DataModels.Get<UserSession>().Profile?.Id is { } id
        ? Drafts.Find(id).Where(kind => !Drafts.IsLaidAside(kind) && (kind != UGCTypeStrings.Looks || !Drafts.IsUnseen(kind))).Select(kind => Forgotten + kind)
        : [];

    private static IEnumerable<string> ShieldsWithoutHint() =>
        App.Scenes.FindAll<ShieldController>().Any(shield => Eye.AlphaOf(shield) > 0f) && !Hands().Any() && !Notices.Screens.Any(screen => screen.Name == "Tour step")
            ? ["all is shielded, and nothing says what to do"]
            : [];

    private static SceneObject? PartOfMainScreen(Component thing) =>
        Eye.Ancestors(thing.Transform).Select(at => at.SceneObject).FirstOrDefault(PersistentUIManager.Instance.Owns);

    private static bool Overlap(Rect one, Rect other)
    {
        var common = Vector2.Min(one.Max, other.Max) - Vector2.Max(one.Min, other.Min);
        return common.X > Touching && common.Y > Touching;
    }
}
