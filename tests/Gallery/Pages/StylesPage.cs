/*
 * Lays out the named styles of buttons, texts and pictures in one overview on the front layer.
 * Show starts the offline framework and sets the background, since everything else needs the UI
 * manager. Each row then holds one button style in three states beside one text style, followed by
 * two icon buttons and a grid of pictures. Add creates bare components, whereas AddButton
 * instantiates the button template; both place their result by coordinates.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Gallery.Offline;
using Zephra.Core;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>The styles that screens choose from: buttons in all their states, texts and pictures.</summary>
internal static class StylesPage
{
    private static readonly string[] Buttons = ["button", "button_yes", "button_no", "button_quiet", "button_vip", "button_dark", "button_link"];
    /// <summary>
    /// Read with the row index of Buttons, so it needs at least as many entries; further ones would
    /// not be shown.
    /// </summary>
    private static readonly string[] Texts = ["text_title", "text_plain", "text_quiet", "text_warning", "text_link", "text_ribbon", "text_light"];
    private static readonly string[] Pictures = ["panel_flat", "panel_quiet", "field", "ribbon", "header", "tab", "frame_round", "wheel"];

    public static void Show()
    {
        OfflineFramework.Start();
        Managers.UIManager.Camera.Clear = CameraClear.Color;
        Managers.UIManager.Camera.Background = new Color(0.8f, 0.88f, 0.88f);
        for (var row = 0; row < Buttons.Length; row++)
        {
            // Rows are 118 apart going down, from 440 in the first to 440 - 6 * 118 = -268 in the
            // seventh.
            AddButton(Buttons[row], "Normal", -700f, 440f - row * 118f);
            var pressed = AddButton(Buttons[row], "Pressed", -460f, 440f - row * 118f);
            // Nobody presses the button here, so the pressed colour of its style is given to all
            // states. This has to follow AddButton, which applies the style that the colour is
            // read from.
            pressed.Colors = new StateValues<Color>(pressed.Colors.Pressed);
            AddButton(Buttons[row], "Disabled", -220f, 440f - row * 118f).IsInteractable = false;
            AddText(Texts[row], 110f, 440f - row * 118f);
        }

        AddButton("button_back", "", -620f, -400f, 90f);
        AddButton("button_close", "", -500f, -400f, 90f);
        // Two columns and four rows, 240 apart. For i = 5, x is 420 + 240 = 660 and y is 380 - 2 *
        // 240 = -100.
        for (var i = 0; i < Pictures.Length; i++)
            Add<ZephraImage>(420f + i % 2 * 240f, 380f - i / 2 * 240f, 200f, 200f).SceneObject.AddComponent<ImageStyler>().ApplyStyleId(Pictures[i]);
    }

    private static T Add<T>(float x, float y, float width, float height)
        where T : Component, new()
    {
        // Asking for a rect gives the object a RectTransform, on which the casts below rely.
        var place = new SceneObject(typeof(T).Name, Managers.UIManager.GetLayer("Front"), rect: true) { Layer = LayerTable.UI };
        (place.Transform as RectTransform)!.AnchoredPosition = new Vector2(x, y);
        (place.Transform as RectTransform)!.SizeDelta = new Vector2(width, height);
        return place.AddComponent<T>();
    }

    private static Button AddButton(string style, string label, float x, float y, float width = 220f)
    {
        var button = App.Resources.Load<Template>("templates/parts/button").Instantiate(Managers.UIManager.GetLayer("Front")).Get<Button>()!;
        button.RectTransform.AnchoredPosition = new Vector2(x, y);
        button.RectTransform.SizeDelta = new Vector2(width, 90f);
        button.SceneObject.Get<ButtonStyler>()!.ApplyStyleId(style);
        // The label is found by its place as third child of the template, so reordering the
        // template's children breaks this line.
        button.Transform.Children[2].SceneObject.Get<TextGraphic>()!.Text = label;
        return button;
    }

    private static void AddText(string style, float x, float y)
    {
        var text = Add<TextGraphic>(x, y, 340f, 90f);
        text.Format = text.Format with { Size = 40f, Alignment = TextAlignment.MiddleCenter };
        text.SceneObject.AddComponent<TextStyler>().ApplyStyleId(style);
        // Shows the style's name without its prefix, as "title" for "text_title". Only the length
        // is cut, so each style must really start with that prefix.
        text.Text = style["text_".Length..];
    }
}
