/*
 * Holds the look of a button: which parts it shows, their image and text styles, their paddings,
 * the state colors and the click sound. Each styled part has settings of its own, a reference to a
 * shared style and a flag that prefers the reference. The three getters resolve these through
 * Prefer, so callers need no null check. ApplyTo copies just the transition settings and the
 * Escape flag to a button; the other values have to be read from here. Setting a property notifies
 * nobody until InvokeChanged is called.
 */
using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <remarks>Paddings are fractions of the button: left, right, top, bottom.</remarks>
public sealed class ButtonStyleData : StyleData
{
    public bool ShowText { get; set; }

    public bool ShowIcon { get; set; }

    public bool ShowBackground { get; set; } = true;

    public ImageStyleData BackgroundStyle { get; set; } = new();

    public ImageStyleData IconStyle { get; set; } = new();

    public TextStyleData TextStyle { get; set; } = new();

    public ImageStyle? BackgroundStyleReference { get; set; }

    public ImageStyle? IconStyleReference { get; set; }

    public TextStyle? TextStyleReference { get; set; }

    public bool UseReferenceBackgroundStyle { get; set; }

    public bool UseReferenceIconStyle { get; set; }

    /// <summary>
    /// Starts as true, unlike the flags for background and icon. With no reference set, Prefer then
    /// still returns TextStyle.
    /// </summary>
    public bool UseReferenceTextStyle { get; set; } = true;

    public Vector4 BackgroundPadding { get; set; }

    /// <summary>
    /// One number fills all four sides: 0.2 at each edge leaves the icon the middle 0.6 of the
    /// width and height.
    /// </summary>
    public Vector4 IconPadding { get; set; } = new(0.2f);

    public Vector4 TextPadding { get; set; }

    public ControlTransition Transition { get; set; } = ControlTransition.Tint;

    public Color NormalColor { get; set; } = Color.White;

    public Color HighlightedColor { get; set; } = Color.FromBytes(245, 245, 245);

    public Color PressedColor { get; set; } = Color.FromBytes(200, 200, 200);

    public Color SelectedColor { get; set; } = Color.FromBytes(245, 245, 245);

    public Color DisabledColor { get; set; } = Color.FromBytes(200, 200, 200, 128);

    public float ColorMultiplier { get; set; } = 1f;

    /// <summary>In seconds.</summary>
    public float FadeDuration { get; set; } = 0.1f;

    /// <summary>Whether buttons of this style close something or lead back, so that Escape may press them.</summary>
    public bool AnswersEscape { get; set; }

    public SoundStyle? ClickSound { get; set; }

    public ImageStyleData GetBackgroundStyleData() => Prefer(UseReferenceBackgroundStyle, BackgroundStyleReference, BackgroundStyle);

    public ImageStyleData GetIconStyleData() => Prefer(UseReferenceIconStyle, IconStyleReference, IconStyle);

    public TextStyleData GetTextStyleData() => Prefer(UseReferenceTextStyle, TextStyleReference, TextStyle);

    /// <summary>Sets how a button shows its states, and whether Escape may press it.</summary>
    public void ApplyTo(Button button)
    {
        button.LooksLikeAWayOut = AnswersEscape;
        button.Transition = Transition;
        // The transition is already set here, so a change of kind always arrives. For kinds other
        // than Tint, the button keeps the fade, multiplier and colors it had before.
        if (Transition != ControlTransition.Tint)
            return;

        button.FadeDuration = FadeDuration;
        button.ColorMultiplier = ColorMultiplier;
        button.Colors = new StateValues<Color>
        {
            Normal = NormalColor,
            Highlighted = HighlightedColor,
            Pressed = PressedColor,
            Selected = SelectedColor,
            Disabled = DisabledColor,
        };
    }

    /// <summary>Unlike other elements, a button uses its own settings if the preferred style is missing.</summary>
    private static T Prefer<T>(bool prefersReference, DataTypedStyle<T>? reference, T own)
        where T : StyleData, new() => Choose(prefersReference, reference, own) ?? own;
}
