/*
 * Writes a name and picks its style from data that the caller passes in; nothing is bound, so the
 * caller has to call UpdateData again after a change.
 */
using Engine.Text;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows a player's name; VIPs have another text style.</summary>
public sealed class ProfileNameComponent : ZephraBehaviour
{
    [Authored]
    private TextGraphic NameText { get; set; } = null!;

    [Authored]
    private TextStyler Styler { get; set; } = null!;

    [Authored]
    private string NormalStyleId { get; set; } = "";

    [Authored]
    private string VipStyleId { get; set; } = "";

    public void UpdateData((string? Name, bool IsVip) profileInfo)
    {
        // Markup in a name appears as plain text, and a missing name leaves the text empty.
        NameText.Text = RichText.Escape(profileInfo.Name ?? "");
        Styler.ApplyStyleId(profileInfo.IsVip ? VipStyleId : NormalStyleId);
    }
}
