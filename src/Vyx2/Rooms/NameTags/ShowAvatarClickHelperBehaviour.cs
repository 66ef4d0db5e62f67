using System.Numerics;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>Invites the player, for a quest, to click those who are not his friends yet. It stands beside the room's name tags.</summary>
public sealed class ShowAvatarClickHelperBehaviour : Component
{
    public const string TEMPLATE_NAME = "roomAvatarHelper";

    private const float LeastOffsetSquared = 1e-10f;

    private readonly List<SceneObject> helpers = [];
    private SceneObject? helperTemplate;
    private Vector2 offset;
    private AvatarNamesBehaviour? avatarNames;

    /// <summary>Nothing shows the template any more.</summary>
    public event Action? Removed;

    public void Show(SceneObject? template, Vector2 newOffset)
    {
        if (newOffset.LengthSquared() >= LeastOffsetSquared)
            offset = newOffset;
        if (!template.IsAlive())
            return;

        Clean();
        helperTemplate = template;
        avatarNames ??= SceneObject.Get<AvatarNamesBehaviour>() ?? App.Scenes.Find<AvatarNamesBehaviour>();
        if (avatarNames is null)
            return;

        foreach (var tag in avatarNames.AvatarIdsToAvatarNames.Values)
            Place(tag);
        avatarNames.AvatarNameChanged += Place;
    }

    public void Clean()
    {
        avatarNames?.AvatarNameChanged -= Place;
        foreach (var helper in helpers)
            helper.OrNull()?.Destroy();
        helpers.Clear();
    }

    protected override void OnRemoved()
    {
        Clean();
        Removed?.Invoke();
    }

    private static bool IsStranger(string? profileId) =>
        profileId != DataModels.Get<UserSession>().Profile?.Id && Managers.RelationshipManager.GetFriendsList()?.Any(friend => friend.Id == profileId) != true;

    /// <summary>A tag that comes from the pool may have its hint still.</summary>
    private void Place(AvatarName tag)
    {
        if (!helperTemplate.IsAlive() || !IsStranger(tag.OwnerProfileId) || helpers.Exists(helper => helper.IsAlive() && helper.Transform.Parent == tag.Transform))
            return;

        var hint = helperTemplate.Instantiate(tag.Transform);
        hint.MakeRect().AnchoredPosition = offset;
        helpers.Add(hint);
    }
}
