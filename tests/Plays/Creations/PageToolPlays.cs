/*
 * Tries the tools of the page editor with real pointer moves, clicks and keys, and reads the
 * results from the element that ArtBookEditor has selected. The plays open a page through the
 * Player helpers, put a sticker, an avatar or a text on it and check its place, angle, scale or
 * font. PlaceOnScreen gives the centre of the selected element in the coordinates that PointsAt
 * takes, so something must be selected before it is called.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Vyx2.Creations;

namespace Plays.Creations;

/// <summary>Moving, scaling and turning what lies on a page.</summary>
public sealed class PageToolPlays : IDisposable
{
    /// <summary>
    /// The distance in pixels by which a dragged sticker may miss its goal and still count as
    /// having followed the hand.
    /// </summary>
    private const float OnePixel = 1.5f;
    private const string Letters = "9aa9577c-e09b-4139-b96f-f42c441f1321";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_sticker_follows_the_hand_turns_and_is_deleted()
    {
        var anna = town.Anybody("Anna").BeginsAPage().PutsASticker().Sees("Save");
        anna.Waits(0.5).Picture("page-tools");

        var start = PlaceOnScreen(anna);
        anna.PointsAt(start.X, start.Y).DragsBy(120f, 70f);
        // Both places count Y from the top, so a drag by 70 downwards has to raise Y by 70.
        Assert.InRange(Vector2.Distance(PlaceOnScreen(anna), start + new Vector2(120f, 70f)), 0f, OnePixel);

        // The angle is compared with a tolerance of 0.1 degrees, as it is a float that comes out
        // of a drag.
        anna.PointsAt("Turn").DragsBy(150f, 147f).Finds(() => Math.Abs(ArtBookEditor.Instance!.TargetUGCElement!.Transform.LocalEuler.Z - 270f) < 0.1f);
        anna.Waits(0.3).Picture("page-tools-turned");

        anna.Clicks("Flip Button").Finds(() => ArtBookEditor.Instance!.TargetUGCElement!.Transform.LocalScale.X < 0f);
        // Deleting also ends the selection, so a null target is the sign that the sticker is gone.
        anna.Clicks("Remove Button").Finds(() => ArtBookEditor.Instance!.TargetUGCElement == null);
    }

    [Fact]
    public void An_avatar_learns_to_walk_and_a_text_gets_other_letters()
    {
        var anna = town.Cast(Kind.Muted, "Anna").BeginsAPage().Clicks("icon_friends").Clicks("Anna");
        anna.Clicks("Let walk").Finds(() => ((AvatarElement)ArtBookEditor.Instance!.TargetUGCElement!).MoodAnimationState == "walk");
        anna.Clicks("Let stand").Finds(() => ((AvatarElement)ArtBookEditor.Instance!.TargetUGCElement!).MoodAnimationState == "idle");

        anna.Does(async () =>
        {
            var text = await ArtBookEditor.Instance!.AddElement(new UGCTextModel { Text = "Hello", Width = 500f });
            ArtBookEditor.Instance.SetSelectedElement(text!);
        });
        var low = PlaceOnScreen(anna.Waits(0.3));
        // The text is first dragged 130 pixels down, so that the check afterwards is about a text
        // low on the page, where the opened panel could cover it.
        anna.PointsAt(low.X, low.Y).DragsBy(0f, 130f).Waits(0.3).Clicks("Letters").Waits(0.3).Finds(() => SeesTheTextBesideTheLetters());
        // Buttons count from one and indices from zero, so the fourth font has index 3.
        anna.Clicks("Font 4").Finds(() => ((UGCTextElement)ArtBookEditor.Instance!.TargetUGCElement!).GetFontIndex() == 3);
        anna.Waits(0.5).Picture("page-letters");
        // While the letters are open, Backspace must not delete the text itself. It goes only with
        // the Remove Button, after Done.
        anna.Presses(Key.Backspace).Waits(0.3).Finds(() => ArtBookEditor.Instance!.TargetUGCElement is UGCTextElement);
        anna.Clicks("Done").Clicks("Remove Button").Finds(() => ArtBookEditor.Instance!.TargetUGCElement == null);
    }

    [Fact]
    public void The_buttons_of_a_sticker_stay_in_the_window_when_it_leaves_or_fills_it()
    {
        var anna = town.Anybody("Anna").BeginsAPage().PutsOnThePage("sticker_snail").Waits(0.5);
        var start = PlaceOnScreen(anna);
        anna.PointsAt(start.X, start.Y).DragsBy(0f, 330f).PointsAt(start.X, 20f).TurnsTheWheel(8).Shows("page-sticker-gone");

        anna.Does(() =>
        {
            ArtBookEditor.Instance!.TargetUGCElement!.Transform.LocalScale *= 9f;
            return Task.CompletedTask;
        });
        anna.Shows("page-sticker-big");
    }

    /// <summary>
    /// Needs the panel to be active and the centre of the text to lie outside its rectangle. Only
    /// the centre counts, so an edge of the text may still be covered.
    /// </summary>
    private static bool SeesTheTextBesideTheLetters()
    {
        var letters = App.Scenes.Find<ArtbookJokerPanel>()!.GetComponentById(Letters)!.RectTransform;
        var text = App.Stage.MainCamera!.WorldToScreen(ArtBookEditor.Instance!.TargetUGCElement!.GetGlobalCenter());
        return letters.SceneObject.ActiveInHierarchy && !ScreenPoint.IsInside(letters, new Vector2(text.X, text.Y), letters.GetInParents<Canvas>()!.RootCanvas.Camera);
    }

    /// <summary>Counted like the player does, from the upper left.</summary>
    private static Vector2 PlaceOnScreen(Player player)
    {
        // Ask runs the reading in the game and hands the two numbers out, from which the vector is
        // built here.
        var place = player.Ask(() =>
        {
            var point = App.Stage.MainCamera!.WorldToScreen(ArtBookEditor.Instance!.TargetUGCElement!.GetGlobalCenter());
            return new[] { point.X, App.Screen.Height - point.Y };
        });
        return new Vector2(place[0], place[1]);
    }
}
