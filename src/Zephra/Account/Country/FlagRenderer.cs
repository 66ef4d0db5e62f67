/*
 * Draws a country of the selection list as a button and publishes COUNTRY_SELECTED when it is
 * clicked. SetupComponents must find the button before RenderModel can fill it; until then, or
 * with another kind of model, nothing is drawn.
 */
using System.Numerics;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>A country to choose, with its flag and name.</summary>
public sealed class FlagRenderer : ItemListRendererClickable
{
    private const string ButtonId = "d86bcb38-0e50-413f-a0bd-07d2c985f8bd";
    private const float HeightByWidth = 0.75f;

    private ButtonUI? button;

    /// <summary>
    /// Width divided by height, here about 1.33. CalculateSpace keeps the same shape: a panel 200
    /// wide gives a height of 150.
    /// </summary>
    public override float AspectRatio => 1f / HeightByWidth;

    public override string GetResourceId() => "flag_renderer";

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(panel.Width, panel.Width * HeightByWidth);

    public override void RenderModel()
    {
        if (Model is not CountryModel country || button is null)
            return;

        button.Icon.Image.Load(country.Graphics);
        button.SetLocalizeKey(country.CountryLocale);
        // A disabled country still shows its flag and name.
        button.IsInteractable = country.Enabled;
    }

    protected override void SetupComponents()
    {
        button = GetComponentById<ButtonUI>(ButtonId);
        Button = button?.Button;
        base.SetupComponents();
    }

    protected override void Click()
    {
        if (Model is CountryModel country)
            EventBus.Instance.Publish(new CountryEvent(CountryEventType.COUNTRY_SELECTED, country));
    }
}
