/*
 * Links badges to players by profile id. A renderer is stored under the id it gives when it
 * registers, is drawn at once, and is drawn again when a setter notices a change for that id,
 * until it is deregistered. Membership and online state work alike but have separate lists. State
 * is also kept for players without a badge on screen, so a badge that registers later starts out
 * right.
 */
using Zephra.Social;

namespace Zephra.Shops;

/// <summary>Knows who is a VIP and who is online, and lets the badges of all screens show it.</summary>
public sealed class ProfileStatusRenderController
{
    private static readonly StaticState<ProfileStatusRenderController> Current = new(() => new ProfileStatusRenderController());

    /// <summary>
    /// Holds memberships that were active when they were stored. They can run out while they lie
    /// here, so an entry alone does not prove a VIP.
    /// </summary>
    private readonly Dictionary<string, Membership> knownMemberships = [];
    private readonly List<(string ProfileId, IMembershipStatusRenderer Renderer)> renderers = [];

    private readonly HashSet<string> onlineProfiles = [];
    private readonly List<(string ProfileId, IOnlineStatusRenderer Renderer)> onlineRenderers = [];

    public static ProfileStatusRenderController Instance => Current.Value;

    /// <summary>Renders at once what is known. A renderer that moves on to another player registers again.</summary>
    public void RegisterRenderer(IMembershipStatusRenderer renderer)
    {
        if (renderer.GetProfileId() is not { Length: > 0 } profileId)
            return;

        renderers.Add((profileId, renderer));
        renderer.RenderVip(MembershipOf(profileId));
    }

    /// <summary>
    /// Removes all entries of the renderer, whichever players it was registered for.
    /// </summary>
    public void DeRegisterRenderer(IMembershipStatusRenderer renderer) => renderers.RemoveAll(entry => entry.Renderer == renderer);

    /// <inheritdoc cref="RegisterRenderer(IMembershipStatusRenderer)"/>
    public void RegisterRenderer(IOnlineStatusRenderer renderer)
    {
        if (renderer.GetProfileId() is not { Length: > 0 } profileId)
            return;

        onlineRenderers.Add((profileId, renderer));
        renderer.RenderOnlineStatus(onlineProfiles.Contains(profileId));
    }

    public void DeRegisterRenderer(IOnlineStatusRenderer renderer) => onlineRenderers.RemoveAll(entry => entry.Renderer == renderer);

    public void SetProfileOnlineStatus(string? profileId, bool isOnline)
    {
        // Add and Remove return false when nothing changes, so a repeated status does not redraw
        // the badges.
        if (string.IsNullOrEmpty(profileId) || !(isOnline ? onlineProfiles.Add(profileId) : onlineProfiles.Remove(profileId)))
            return;

        // FindAll makes a new list, so a renderer may register or deregister while it is being
        // drawn.
        foreach (var (_, renderer) in onlineRenderers.FindAll(entry => entry.ProfileId == profileId))
            renderer.RenderOnlineStatus(isOnline);
    }

    /// <summary>Takes what a service says of a player; null when he has no membership.</summary>
    public void SetProfileMembership(string? profileId, Membership? membership)
    {
        if (string.IsNullOrEmpty(profileId))
            return;

        var isMember = membership?.IsMember() == true;
        // Asks the stored membership anew: if it has run out meanwhile, a renewal counts as a
        // change and the badge is drawn again.
        var wasShownAs = knownMemberships.TryGetValue(profileId, out var former) && former.IsMember();
        if (isMember)
            knownMemberships[profileId] = membership!;
        else if (!knownMemberships.Remove(profileId))
            return;

        // The newer membership is already stored above, with its new expiry for example, but the
        // badge would look the same.
        if (isMember && wasShownAs)
            return;

        foreach (var (_, renderer) in renderers.FindAll(entry => entry.ProfileId == profileId))
            renderer.RenderVip(MembershipOf(profileId));
    }

    /// <summary>
    /// An empty membership stands for a player who is not known as a VIP, so renderers need not
    /// handle null.
    /// </summary>
    private Membership MembershipOf(string profileId) => knownMemberships.GetValueOrDefault(profileId) ?? new Membership();
}
