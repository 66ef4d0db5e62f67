/*
 * Registers with ProfileStatusRenderController for the current profile, and writes the name and
 * its colour when RenderVip is called.
 */
using Engine.Text;
using Vyx2.Hud;
using Zephra.Social;

namespace Vyx2.Avatars;

/// <summary>Shows a player's name. Members have a different colour.</summary>
public sealed class AvatarNameUI : Component, IMembershipStatusRenderer
{
    private Profile? profile;

    [Authored]
    private TextGraphic TextField { get; set; } = null!;

    public void SetProfile(Profile? newProfile)
    {
        // Deregisters while GetProfileId still returns the old id. The text is then cleared, so
        // the old name does not stay until the next RenderVip.
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        profile = newProfile;
        SetText("");
        if (profile is not null)
            ProfileStatusRenderController.Instance.RegisterRenderer(this);
    }

    public void SetText(string text) => TextField.Text = text;

    public void RenderVip(Membership? membership)
    {
        SetText(RichText.Escape(profile?.Name));
        var materials = MaterialProvider.Instance;
        // An unknown membership, null, gets the normal colour.
        TextField.Color = (membership?.IsMember() == true ? materials.VIPProfileNameMat : materials.NormalProfileNameMat).GetColor("_Color");
    }

    public string? GetProfileId() => profile?.Id;

    protected override void OnRemoved() => ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
}
