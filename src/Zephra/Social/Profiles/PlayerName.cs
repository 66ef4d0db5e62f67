using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows a player's name in one of two labels: a plain one, or one for VIP members.</summary>
public sealed class PlayerName(TextUI? plain, TextUI? member)
{
    public string? Text => plain?.GetText();

    public void Show(Profile? profile) => Show(profile?.Name, profile?.IsMember == true);

    public void Show(string? name, bool isMember)
    {
        plain?.SetText(name ?? "");
        member?.SetText(name ?? "");
        ShowMembership(isMember);
    }

    public void ShowMembership(bool isMember)
    {
        plain?.Visible = !isMember || member is null;
        member?.Visible = isMember;
    }
}
