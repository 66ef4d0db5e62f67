/*
 * Builds a button from a background, an icon and a label, styles them, and turns clicks into the
 * Clicked event, a sound and a published event. Generate must run first, since the other methods
 * work on the parts it creates. A click arrives in HandleButtonClick through the Button component,
 * and OnUpdate submits Enter to the same object. Whether the button reacts depends on the
 * IsInteractable property and on the pause in pauseEnd, which ShowIsInteractable combines and
 * passes on to the parts.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A button with background, label and icon. Each click also publishes a <see cref="SupportEvent"/>.</summary>
[UIBaseSetup(Element = TYPE_NAME, Owner = ZephraElement)]
public sealed class ButtonUI : UIBaseStyleable<ButtonStyle>
{
    public const string TYPE_NAME = "button";
    public const string LOCALIZE_KEY = TextUI.LocalizeKey;
    public const string HIT_AREA_KEY = "hit-area";
    public const string INVOKE_ON_ENTER_KEY = "invoke-on-enter-key";
    public const string INVOKE_ON_ESCAPE_KEY = "invoke-on-escape-key";
    public const string ENFORCE_SINGLE_CLICK_KEY = "single-click-only";
    public const float SINGLE_CLICK_DELAY = 2f;

    /// <summary>
    /// The value of App.Clock.RealTime at which the pause after a click ends, or null when there is
    /// no pause. A click at 10.0 with EnforceSingleClick sets 12.0, and the first update at 12.0 or
    /// later clears it.
    /// </summary>
    private double? pauseEnd;

    public event Action? Clicked;

    public Button Button { get; private set; } = null!;

    public ButtonHitArea HitArea { get; private set; } = null!;

    public ImageUI Background { get; private set; } = null!;

    public ImageUI Icon { get; private set; } = null!;

    public TextUI Label { get; private set; } = null!;

    public Localize Localize => Label.Localize;

    /// <summary>Whether Enter clicks the button, wherever the keyboard's focus is.</summary>
    public bool InvokeOnEnter { get; set; }

    /// <summary>Whether the button is disabled for two seconds after a click.</summary>
    public bool EnforceSingleClick { get; set; }

    /// <summary>Setting it to true also ends the pause after a click.</summary>
    public override bool IsInteractable
    {
        // Tells what was set, not what the pause does: during a pause this stays true while
        // Button.IsInteractable is false.
        get => base.IsInteractable;
        set
        {
            base.IsInteractable = value;
            if (value)
                pauseEnd = null;
            ShowIsInteractable();
        }
    }

    public override string GetTypeName() => TYPE_NAME;

    /// <summary>
    /// The background is scaled instead of the button itself: icon and label are its children and
    /// follow it, while the hit area hangs on the button and keeps its size.
    /// </summary>
    public override RectTransform GetScalingRectangle() => Background.RectTransform;

    public override void Generate()
    {
        RectTransform.SizeDelta = new Vector2(200f, 80f);
        Background = Transform.AddElement<ImageUI>("Background");
        Label = Background.Transform.AddElement<TextUI>("Label");
        Label.IsInteractable = false;
        Icon = Background.Transform.AddElement<ImageUI>("Icon");
        Icon.IsInteractable = false;

        Button = SceneObject.AddComponent<Button>();
        Button.Target = Background.Image;
        Button.Clicked.Add(HandleButtonClick);
        // Must follow the creation of Background and Button, because the setter passes the value
        // on to both. HitArea is still null here, which ShowIsInteractable allows for.
        IsInteractable = true;

        HitArea = SceneObject.AddComponent<ButtonHitArea>();
        HitArea.Generate(this);
    }

    /// <summary>Enables the button, or disables it and fades its parts.</summary>
    public void SetEnabled(bool enabled)
    {
        IsInteractable = enabled;
        Background.SetEnabled(enabled);
        Icon.SetEnabled(enabled);
        Label.SetEnabled(enabled);
    }

    public void SetText(string? text) => Label.SetText(text);

    public void SetLocalizeKey(string? key, object?[]? formatItems = null) => Label.SetLocalizeKey(key, formatItems);

    public void SetLocalizeFormatItems(object?[] formatItems) => Label.SetLocalizeFormatItems(formatItems);

    public string? GetText() => Label.GetText();

    public void SetBackgroundImage(string assetKey)
    {
        Background.Image.Color = Color.White;
        Background.Image.Load(assetKey);
    }

    public void RedrawCurrentStyleProperties()
    {
        if (Style is not null)
            SetStyleProperties(Style);
    }

    public override bool IsFullyLoaded() => Background.IsFullyLoaded() && Icon.IsFullyLoaded();

    public override void WaitForFullyLoaded()
    {
        WaitFor(Background);
        WaitFor(Icon);
    }

    public override void CleanStyle()
    {
        Background.CleanStyle();
        Icon.CleanStyle();
        Label.CleanStyle();
        // Icon and label stay hidden until StyleIcon and StyleLabel switch them on for a style
        // that shows them.
        Icon.SceneObject.SetActive(false);
        Label.SceneObject.SetActive(false);
        Button.Transition = ControlTransition.None;
    }

    /// <summary>
    /// A null style changes nothing, and a style of another type is reported but not applied.
    /// </summary>
    public override void SetStyleProperties(Style? style)
    {
        if (style is ButtonStyle { Data: var data })
        {
            StyleBackground(data);
            StyleIcon(data);
            StyleLabel(data);
            data.ApplyTo(Button);
        }
        else if (style is not null)
        {
            Report.Error($"Can not apply style with ID: {style.Id} to a button");
        }
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        Label.ReadText(data);
        HitArea.Rectangle.SetOffsets(data.GetVector4Int(HIT_AREA_KEY));
        // A missing key keeps the current value, so data can change one setting without resetting
        // the other.
        InvokeOnEnter = data.BoolOr(INVOKE_ON_ENTER_KEY, InvokeOnEnter);
        EnforceSingleClick = data.BoolOr(ENFORCE_SINGLE_CLICK_KEY, EnforceSingleClick);
        if (data.TryGetBool(INVOKE_ON_ESCAPE_KEY, out var invokeOnEscape))
            Button.AnswersEscape = invokeOnEscape;
        base.OnSetPropertiesFromData(data);
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        Label.WriteText(data);
        data.AddIfValid(HIT_AREA_KEY, HitArea.Rectangle.GetOffsets(), Vector4.Zero);
        data.Add(INVOKE_ON_ENTER_KEY, InvokeOnEnter);
        data.Add(ENFORCE_SINGLE_CLICK_KEY, EnforceSingleClick);
        base.OnToData(data);
    }

    protected internal override void OnUpdate()
    {
        base.OnUpdate();
        // Without a pause the comparison with null is false, so EndPause is called here only when
        // a pause is over. It comes before the check for Enter, so that a button whose pause ends
        // in this frame can already answer the key.
        if (pauseEnd <= App.Clock.RealTime)
            EndPause();
        if (InvokeOnEnter && (App.Input.WasKeyPressed(Key.Enter) || App.Input.WasKeyPressed(Key.KeypadEnter)) && App.Events.CanReach(Button))
        {
            OverlaySettings.LetRead();
            App.Events.Submit(SceneObject);
        }
    }

    /// <summary>
    /// Drops the pause at once, so it does not linger until the button is shown again. A button
    /// disabled through IsInteractable stays disabled.
    /// </summary>
    protected override void OnDisabled() => EndPause();

    private void HandleButtonClick()
    {
        // Chosen before the handlers run, since a handler may change the style.
        var sound = Style?.Data.ClickSound.OrNull()?.GetRandomClip();
        Receivers.Tell(Clicked, receiver => receiver());
        if (sound is not null)
            Managers.AudioManager?.PlaySound(sound);
        EventBus.Instance?.Publish(new SupportEvent(SupportEventType.Button_Clicked, this));

        // The handler may have closed or hidden the screen, and an inactive button would never end its pause.
        if (!EnforceSingleClick || !this.IsAlive() || !SceneObject.ActiveInHierarchy)
            return;

        pauseEnd = App.Clock.RealTime + SINGLE_CLICK_DELAY;
        ShowIsInteractable();
    }

    private void EndPause()
    {
        pauseEnd = null;
        ShowIsInteractable();
    }

    private void ShowIsInteractable()
    {
        // Both conditions must hold, so the end of a pause does not enable a button whose property
        // is false. Call this method after each change of either value.
        var isInteractable = IsInteractable && pauseEnd is null;
        Button.IsInteractable = isInteractable;
        Background.IsInteractable = isInteractable;
        // Tests the property and not the local value: a pause leaves the hover state alone, so the
        // pointer still counts as hovering when the pause ends.
        if (!IsInteractable)
            HitArea.OrNull()?.ForgetMouse();
    }

    private void StyleBackground(ButtonStyleData data)
    {
        if (data.ShowBackground)
        {
            Background.SetStyleProperties(data.GetBackgroundStyleData());
            Background.RectTransform.FitToParentWithRelativePadding(data.BackgroundPadding);
        }

        // Only the images are hidden, not the object: icon and label are children of the
        // background and would vanish with it.
        Background.Image.SetImageVisible(data.ShowBackground);
        Background.TextureBasedShadow.SetImageVisible(data.ShowBackground);
    }

    private void StyleIcon(ButtonStyleData data)
    {
        Icon.SceneObject.SetActive(data.ShowIcon);
        if (!data.ShowIcon)
            return;

        Icon.SetStyleProperties(data.GetIconStyleData());
        Icon.RectTransform.FitToParentWithRelativePadding(data.IconPadding);
    }

    private void StyleLabel(ButtonStyleData data)
    {
        Label.SceneObject.SetActive(data.ShowText);
        if (!data.ShowText)
            return;

        Label.SetStyleProperties(data.GetTextStyleData());
        Label.RectTransform.FitToParentWithRelativePadding(data.TextPadding);
    }
}
