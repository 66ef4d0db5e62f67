/*
 * Gathers the name text, the fame bar and the profile picture from a screen's layout, so that the
 * screen can update them in one place. The constructor looks the elements up at once, so the
 * layout must be loaded before; MainUiTop checks IsLoaded first. It sets neither the name's text
 * nor its colour, which the screen does through ShowName and ShowMembership.
 */
using Vyx2.Core;
using Vyx2.Social;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The player's picture, name and fame. It works in any screen whose layout has the elements for them.</summary>
public sealed class PlayerPlate
{
    private const int MaxlengthOfPlayerName = 20;

    private const string NameText = "1dd0a110-b4d2-4ecd-b5ef-e05af95944de";
    private const string Avatar = "5cadf90b-3b1f-4e18-876f-6e89e39dbb5d";
    private const string HowToEarnFameButton = "912572c6-7298-42da-b4a8-06da6415823b";

    private readonly TextUI profileName;

    public PlayerPlate(UILoadable screen, Profile profile)
    {
        profileName = screen.Part<TextUI>(NameText);
        Fame = new FameBar(screen);
        var placeholder = screen.Part(Avatar).RectTransform;
        Snapshot = UIFactory.CreateStandardProfileSnapshot(profile, placeholder, renderVipBadge: true, screen.DontDestroy);
        screen.OnClick(HowToEarnFameButton, () => EventBus.Instance.Publish(new OpenFeatureEvent(OpenFeatureEventType.HowToEarnFame)));
    }

    public FameBar Fame { get; }

    public StandardProfileSnapshot Snapshot { get; }

    /// <summary>
    /// A name of 25 characters is cut to its first 20, without an ellipsis; one of exactly 20 stays
    /// whole. Null does not match the pattern and is passed on as it is.
    /// </summary>
    public void ShowName(string? name) => profileName.SetText(name is { Length: > MaxlengthOfPlayerName } ? name[..MaxlengthOfPlayerName] : name);

    public void ShowMembership(bool isMember) =>
        profileName.Text.Color = (isMember ? MaterialProvider.Instance.VIPProfileNameMat : MaterialProvider.Instance.NormalProfileNameMat).GetColor("_Color");
}
