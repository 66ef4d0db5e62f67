using Engine.Text;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A player's name, in another style where he is a VIP.</summary>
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
        NameText.Text = RichText.Escape(profileInfo.Name ?? "");
        Styler.ApplyStyleId(profileInfo.IsVip ? VipStyleId : NormalStyleId);
    }
}
