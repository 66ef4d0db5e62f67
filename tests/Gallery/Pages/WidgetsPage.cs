/*
 * Shows the layout "widgets" with its elements in the states that come from input, data or code.
 * Show starts the offline framework, opens the layout and, when it reports Loaded, makes a page
 * object around the screen and calls SetStates. SetStates looks up one element after another
 * through Find and changes it. The order matters at both ends: the layout is computed before
 * positions are taken from it, and the focus is set last, after a wait.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.UI;
using Gallery.Offline;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>Every widget in every state. The layout says what stands where; the states that only a player can bring about follow here.</summary>
internal sealed class WidgetsPage
{
    private const string Layout = "widgets";

    private readonly UILoadable screen;

    private WidgetsPage(UILoadable screen) => this.screen = screen;

    public static void Show()
    {
        OfflineFramework.Start();
        var screens = Managers.UIManager;
        screens.Camera.Clear = CameraClear.Color;
        screens.Camera.Background = new Color(0.5f, 0.72f, 0.75f);
        screens.OpenByResourceId<UILoadable>(null, Layout, "Front", fadeInOnShow: false).Loaded += screen => new WidgetsPage(screen).SetStates();
    }

    /// <summary>
    /// Ids in the layout begin with its name, so "bubble" is looked up as "widgets-bubble". An id
    /// that is renamed in the layout has to be renamed in SetStates too.
    /// </summary>
    private T Find<T>(string name)
        where T : UIBase => screen.GetComponentById<T>($"{Layout}-{name}")!;

    /// <summary>
    /// Runs inside the Loaded callback up to the await. The focus comes 0.6 seconds of loop time
    /// later, so a picture needs at least that many frames after loading.
    /// </summary>
    private async void SetStates()
    {
        // PlaceOf reads the rectangles of the buttons, which have to be laid out by then, or the
        // pointers land elsewhere.
        App.Layout.ForceAll();
        App.Input.FeedMouse(PlaceOf(Find<ButtonUI>("button_hovered")));
        // The mouse hovers over one button while a touch holds the other, so both states last
        // together. No end of the touch is fed, which keeps it down.
        App.Input.FeedTouch(0, TouchPhase.Began, PlaceOf(Find<ButtonUI>("button_pressed")));
        Find<ButtonUI>("button_disabled").SetEnabled(false);

        Find<TextBubbleUI>("bubble").SetText("Hi! Shall we <b>dance</b>?");
        // Counted from zero, 11 is the first 5 and 18 is the 4, so Start and End both belong to
        // the filtered "555 1234".
        Find<TextBubbleUI>("bubble_filtered").SetTextAndHighlightWords(
            "Call me at 555 1234 <3", new FilteringInfo { FilteredParts = [new FilteredParts { Start = 11, End = 18 }] });

        var focused = Find<InputFieldUI>("field_focused");
        focused.SetText("Mia Sunshine");
        Find<InputFieldUI>("field_password").SetText("secret");

        Find<ToggleUI>("toggle_on").Toggle.IsOn = true;
        Find<ToggleUI>("toggle_disabled").Toggle.IsOn = true;
        Find<ProgressBarUI>("progress").SetProgress(0.35f);
        Find<ProgressBarUI>("progress_full").SetProgress(1f);

        Find<ImageRawUI>("raw").SetTexture(App.Resources.Load<Texture>("art/tags/tag_bottom"));
        Find<AvatarSnapshotUI>("avatar").Show(new Profile("mia") { SnapshotFullResourcePath = "N/A", SnapshotFaceResourcePath = "N/A" });
        Find<ContentSnapshotUI>("content").Spinner.Visible = true;
        Find<GameContentSnapshotUI>("thing").Show("items/boy_shoe_skates_preview");
        ShowWorld(Find<RenderToTextureUI>("world"));

        // The press takes the keyboard away from all fields.
        await App.Loop.Seconds(0.6);
        focused.SetFocus();
    }

    /// <summary>
    /// Goes from the middle of the element's own area to the world, and from there through the UI
    /// camera to the screen point that the input takes.
    /// </summary>
    private static Vector2 PlaceOf(UIBase element) =>
        ScreenPoint.FromWorld(element.RectTransform.LocalToWorldPoint(new Vector3(element.RectTransform.Area.Center, 0f)), Managers.UIManager.Camera);

    private static void ShowWorld(RenderToTextureUI view)
    {
        var thing = new SceneObject("thing").AddComponent<SpriteRenderer>();
        thing.Sprite = App.Resources.Load<Sprite>("art/icons/icon_star");
        // The star and the camera below share x = 100, with the camera 1.5 away along z. Move both
        // together, or the view loses the star.
        thing.Transform.Position = new Vector3(100f, 0f, 0f);
        view.SetTarget(thing.SceneObject);
        view.SetCameraOrientation(new Vector3(100f, 0f, -1.5f), Vector3.Zero);
    }
}
