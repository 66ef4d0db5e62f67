using System.Globalization;
using Engine.Text;
using Zephra.Rewards;

namespace Vyx2.Hud;

/// <summary>Writes all fame of the player into a text whenever it changes.</summary>
public sealed class TopBarProgress : ZephraBehaviour
{
    /// <summary>Without one, the text of the same object.</summary>
    public TextGraphic? Display { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        Display ??= this.Get<TextGraphic>();
        this.Listen<ExperienceEvent>(Show);
    }

    private void Show(ExperienceEvent e) => Display.OrNull()?.Text = DataModels.Get<Experience>().ExperienceData?.Xp.ToString(CultureInfo.InvariantCulture) ?? "";
}
