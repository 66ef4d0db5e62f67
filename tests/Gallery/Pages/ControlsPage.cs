/*
 * Builds a screen by hand from the engine's own parts: texts, an input field, a button with a
 * sound, a volume slider and a scrolling list. Show makes the page, whose constructor sets up
 * camera, canvas and panel, and then adds the parts to that panel one by one. Add, AddText and
 * Place are the helpers that they share. The field and the slider keep their values in
 * App.Settings, and the button reads the slider's value from there.
 */
using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;

namespace Gallery.Pages;

/// <summary>The engine's own parts together on one screen: type, click, drag and scroll to see that they work.</summary>
internal sealed class ControlsPage
{
    /// <summary>
    /// Keys in App.Settings. Changing one loses what was stored under it.
    /// </summary>
    private const string TextKey = "controls page text";
    private const string VolumeKey = "controls page volume";

    private static readonly Color Night = Color.FromBytes(52, 44, 84);
    private static readonly Color Paper = Color.FromBytes(255, 248, 236);
    private static readonly Color Coral = Color.FromBytes(240, 110, 96);
    private static readonly Color Mint = Color.FromBytes(92, 196, 170);
    private static readonly Color Sand = Color.FromBytes(240, 222, 196);

    /// <summary>
    /// The curve ends 2 + 22 = 24 units from the edge, inside the border of 26, so slicing
    /// stretches only the straight parts and the corners stay round at any size.
    /// </summary>
    private readonly Sprite rounded = Shapes.Draw("<rect x='2' y='2' width='60' height='60' rx='22' fill='#fff'/>", border: 26f);
    private readonly Sprite disc = Shapes.Draw("<circle cx='32' cy='32' r='29' fill='#fff'/>");
    private readonly Sprite star = Shapes.Draw("<path d='M32 4l8 19 20 2-15 13 5 21-18-11-18 11 5-21L4 25l20-2z' fill='#fff'/>");
    private readonly RectTransform panel;

    private ControlsPage()
    {
        var camera = ScreenCanvas.AddCamera();
        camera.Clear = CameraClear.Color;
        camera.Background = Night;
        var canvas = ScreenCanvas.Add(camera);
        panel = Add(canvas.Transform, "panel", rounded, Paper).RectTransform;
        // The parts are placed by hand within this size: they span 60 to 860 across, which leaves
        // a margin of 60 on both sides, and the list ends at 330 + 510 = 840, 60 above the lower
        // edge.
        panel.SizeDelta = new Vector2(920f, 900f);
    }

    public static void Show()
    {
        var page = new ControlsPage();
        page.AddTexts();
        page.AddField();
        page.AddButton();
        page.AddVolume();
        page.AddList();
    }

    private static Image Add(Transform parent, string name, Sprite? sprite, Color color)
    {
        var image = new SceneObject(name, parent, rect: true).AddComponent<Image>();
        image.Sprite = sprite;
        // Only a sprite with a border can be sliced. The disc and the star have none and are
        // scaled as a whole.
        image.Type = sprite is { HasBorder: true } ? ImageType.Sliced : ImageType.Simple;
        image.PixelsPerUnitMultiplier = 2f;
        image.Color = color;
        return image;
    }

    private static TextGraphic AddText(Transform parent, string text, float size, Color color, TextAlignment alignment)
    {
        var graphic = new SceneObject("text", parent, rect: true).AddComponent<TextGraphic>();
        graphic.Text = text;
        graphic.Size = size;
        graphic.Color = color;
        graphic.Alignment = alignment;
        // Captions lie over buttons and fields, so they must let clicks through to what is below
        // them.
        graphic.TakesHits = false;
        graphic.RectTransform.Stretch();
        return graphic;
    }

    /// <summary>Puts a rectangle at a distance from the upper-left corner of its parent.</summary>
    private static void Place(RectTransform rect, float x, float y, float width, float height)
    {
        // With anchors and pivot in the upper-left corner, and Y pointing up, the distance down
        // has to be negated: Place at 60, 40 gives the position (60, -40). It also undoes the
        // stretching that AddText sets.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0f, 1f);
        rect.AnchoredPosition = new Vector2(x, -y);
        rect.SizeDelta = new Vector2(width, height);
    }

    private void AddTexts()
    {
        Place(AddText(panel, "Engine parts", 64f, Night, TextAlignment.MiddleLeft).RectTransform, 60f, 40f, 640f, 90f);
        Place(
            AddText(panel, "Žluťoučký kůň, <b>bold</b>, <i>slanted</i>, <color=#F06E60>coral</color> and <u>underlined</u>.", 32f, Night, TextAlignment.TopLeft).RectTransform,
            60f, 140f, 800f, 60f);

        var turned = Add(panel, "star", star, Coral).RectTransform;
        // Place moves the pivot to the upper-left corner, so the turn below goes around that
        // corner and not around the middle of the star.
        Place(turned, 770f, 40f, 90f, 90f);
        turned.LocalEuler = new Vector3(0f, 0f, -12f);
    }

    private void AddField()
    {
        var frame = Add(panel, "field", rounded, Sand);
        Place(frame.RectTransform, 60f, 220f, 800f, 80f);
        // The mask cuts off text that is longer than the field; the placeholder and the typed text
        // both lie in it.
        var view = new SceneObject("view", frame.Transform, rect: true).AddComponent<RectMask>().RectTransform;
        view.Stretch(28f, 8f, 28f, 8f);
        var field = frame.SceneObject.AddComponent<InputField>();
        field.Viewport = view;
        field.Placeholder = AddText(view, "Type here", 36f, Night.WithAlpha(0.5f), TextAlignment.MiddleLeft);
        field.Display = AddText(view, "", 36f, Night, TextAlignment.MiddleLeft);
        // Set before the handler is added, so that showing the stored text does not write it back.
        field.Text = App.Settings.GetText(TextKey);
        field.Changed.Add(text => App.Settings.Set(TextKey, text));
    }

    private void AddButton()
    {
        var face = Add(panel, "button", rounded, Coral);
        Place(face.RectTransform, 60f, 330f, 380f, 90f);
        var caption = AddText(face.Transform, "Click me", 38f, Color.White, TextAlignment.MiddleCenter);
        var speaker = face.SceneObject.AddComponent<AudioSource>();
        var click = App.Resources.Find<AudioClip>("sounds/click");
        // Captured by the handler below, so the count lasts as long as the button and starts at 0
        // on each Show.
        var clicks = 0;
        face.SceneObject.AddComponent<Button>().Clicked.Add(() =>
        {
            // The volume is read at each click, so a move of the slider is heard with the next
            // one. Until something is stored it is 0.7, the same default as the slider's.
            speaker.PlayOneShot(click, App.Settings.GetFloat(VolumeKey, 0.7f));
            caption.Text = $"Clicked {++clicks} x";
        });
    }

    private void AddVolume()
    {
        Place(AddText(panel, "Volume", 32f, Night, TextAlignment.MiddleLeft).RectTransform, 60f, 450f, 380f, 50f);
        var track = Add(panel, "slider", rounded, Sand);
        Place(track.RectTransform, 60f, 510f, 380f, 44f);
        var fill = Add(track.Transform, "fill", rounded, Mint).RectTransform;
        fill.Stretch();
        var handle = Add(track.Transform, "handle", disc, Night).RectTransform;
        // Taller than the track of 44, so the handle stands out 8 above and below it.
        handle.SizeDelta = new Vector2(60f, 60f);

        var slider = track.SceneObject.AddComponent<Slider>();
        slider.Target = handle.SceneObject.Get<Image>();
        slider.Fill = fill;
        slider.Handle = handle;
        // As with the field, the stored value goes in before the handler, so that opening the page
        // saves nothing.
        slider.Value = App.Settings.GetFloat(VolumeKey, 0.7f);
        slider.Changed.Add(value => App.Settings.Set(VolumeKey, value));
    }

    private void AddList()
    {
        var frame = Add(panel, "list", rounded, Sand);
        Place(frame.RectTransform, 480f, 330f, 380f, 510f);
        var view = new SceneObject("view", frame.Transform, rect: true).AddComponent<RectMask>().RectTransform;
        view.Stretch(16f, 16f, 16f, 16f);
        var content = new SceneObject("content", view, rect: true).AddComponent<ColumnGroup>();
        content.Spacing = 10f;
        content.ExpandsHeight = false;
        // Makes the content as high as its rows together: 20 rows of 70 and 19 gaps of 10 are
        // 1590, against a view of 510 - 32 = 478. Without it the content would keep a height of 0
        // and there would be nothing to scroll.
        content.SceneObject.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        var area = content.RectTransform;
        // The anchors span the upper edge of the view, so a width of 0 in SizeDelta means as wide
        // as the view, and the pivot at the top lets the content grow downwards.
        area.AnchorMin = new Vector2(0f, 1f);
        area.AnchorMax = area.Pivot = Vector2.One;
        area.SizeDelta = Vector2.Zero;
        for (var i = 1; i <= 20; i++)
        {
            var row = Add(area, $"row {i}", rounded, Paper);
            // The column takes the height of a row from here, as ExpandsHeight is off and rows are
            // not stretched to fill it.
            row.SceneObject.AddComponent<LayoutElement>().PreferredHeight = 70f;
            AddText(row.Transform, $"Row {i}", 30f, Night, TextAlignment.MiddleCenter);
        }

        var scroll = frame.SceneObject.AddComponent<ScrollView>();
        scroll.Horizontal = false;
        scroll.Viewport = view;
        scroll.Content = area;
    }
}
