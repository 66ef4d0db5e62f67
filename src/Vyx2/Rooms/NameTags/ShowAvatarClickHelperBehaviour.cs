using System.Numerics;
using Vyx2.Account;
using Vyx2.Quests;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>For a quest, shows a hint on the avatars of players who are not the player's friends yet, so that he clicks one of them.</summary>
public sealed class ShowAvatarClickHelperBehaviour : Component
{
    public const string TEMPLATE_NAME = "roomAvatarHelper";

    private const float LeastOffsetSquared = 1e-10f;
    private const string ChatField = "chat-field";

    /// <summary>How far above an avatar's feet a hint still lies on the avatar.</summary>
    private const float Reach = 180f;

    private readonly List<SceneObject> helpers = [];
    private SceneObject? helperTemplate;
    private Vector2 offset;
    private AvatarNamesBehaviour? avatarNames;

    /// <summary>Raised when this component is removed and no longer uses the hint's template.</summary>
    public event Action? Removed;

    public IEnumerable<RectTransform> Hints => helpers.Where(helper => helper.IsAlive()).Select(helper => (RectTransform)helper.Transform);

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

    /// <summary>Raises the hints of players who stand behind the chat field, which would cover them.</summary>
    protected override void OnLateFrame()
    {
        if (helpers.Count == 0 || ShieldManager.Instance.GetTemplateFromList(ChatField) is not RectTransform field)
            return;

        var top = RectTransform.WorldToLocalPoint(field.LocalToWorldPoint(new Vector3(field.Area.Max, 0f))).Y;
        foreach (var hint in Hints)
        {
            var height = top - hint.Area.YMin - hint.Parent!.LocalPosition.Y;
            hint.AnchoredPosition = offset with { Y = height <= Reach ? MathF.Max(offset.Y, height) : offset.Y };
        }
    }

    protected override void OnRemoved()
    {
        Clean();
        Removed?.Invoke();
    }

    private static bool IsStranger(string? profileId) =>
        profileId != Current.Profile?.Id && Managers.RelationshipManager.GetFriendsList()?.Any(friend => friend.Id == profileId) != true;

    /// <summary>Adds the hint to a name tag, unless the tag still has one from its previous avatar.</summary>
    private void Place(AvatarName tag)
    {
        if (!helperTemplate.IsAlive() || !IsStranger(tag.OwnerProfileId) || helpers.Exists(helper => helper.IsAlive() && helper.Transform.Parent == tag.Transform))
            return;

        var hint = helperTemplate.Instantiate(tag.Transform);
        hint.MakeRect().AnchoredPosition = offset;
        helpers.Add(hint);
    }
}
