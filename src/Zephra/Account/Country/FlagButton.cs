/*
 * Shows a country's flag and opens the country selection when clicked. At the start it takes the
 * flag from the stored country; later it follows COUNTRY_SELECTED, so the image changes without
 * waiting for the backend. Without an image nothing is connected, and without a button it remains
 * a plain flag.
 */
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Shows the flag of the player's country and lets the player choose another.</summary>
public sealed class FlagButton : Component
{
    [Authored]
    private Button? Button { get; set; }

    [Authored]
    private ZephraImage? Image { get; set; }

    [NotAuthored]
    public bool Interactable
    {
        // Without a live button this reads false, and setting it does nothing.
        get => Button.OrNull()?.IsInteractable == true;
        set
        {
            if (Button.IsAlive())
                Button.IsInteractable = value;
        }
    }

    public void LoadFlagItem(CountryModel model) => Image.OrNull()?.Load(model.Graphics);

    protected override void OnStarted()
    {
        if (!Image.IsAlive())
        {
            Report.Error("FlagButton is missing image hook up.");
            return;
        }

        // If no country is stored yet, the image stays as it is until a flag is chosen or another
        // class calls LoadFlagItem.
        if (CurrentCountryModel.Value is { } country)
            LoadFlagItem(country);
        if (!Button.IsAlive())
            return;

        Button.Clicked.Add(OpenSelection);
        this.Listen<CountryEvent>(OnCountryEvent);
    }

    protected override void OnRemoved() => Button.OrNull()?.Clicked.Remove(OpenSelection);

    private static void OpenSelection() => CountrySelectionController.Open();

    private void OnCountryEvent(CountryEvent e)
    {
        if (e.Type == CountryEventType.COUNTRY_SELECTED)
            LoadFlagItem(e.Model);
    }
}
