using System.Globalization;
using Engine.Text;
using Zephra.Rewards;

namespace Vyx2.Hud;

/// <summary>Shows the player's whole fame in a text and updates it when it changes.</summary>
public sealed class TopBarProgress : ZephraBehaviour
{
    /// <summary>The text to write into. If null, the text of the same object is used.</summary>
    public TextGraphic? Display { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        Display ??= this.Get<TextGraphic>();
        this.Listen<ExperienceEvent>(Show);
    }

    private void Show(ExperienceEvent e) => Display.OrNull()?.Text = DataModels.Get<Experience>().ExperienceData?.Xp.ToString(CultureInfo.InvariantCulture) ?? "";
}
