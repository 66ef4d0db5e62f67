using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed partial class MovieViewer
{
    /// <summary>If a subtitle would disappear less than so many seconds before the end of its clip, it stays until the end.</summary>
    private const float SubtitleMargin = 2f;

    private SubtitleController? subtitleController;

    public event Action<SubtitleController>? OnSubtitleControllerCreated;

    /// <summary>Raised when the speaking avatar's name was deleted and replaced by a random one.</summary>
    public event Action<string>? OnSubtitleActorsNameChangedToDefault;

    [NotAuthored]
    public SubtitleController SubtitleController
    {
        set
        {
            subtitleController = value;
            OnSubtitleControllerCreated?.Invoke(value);
        }
    }

    public int ActorsCount => Roles.Count;

    private Dictionary<int, AvatarMovieProperty> Roles => movieModel?.AvatarProperties ?? [];

    public string[] GetActorProfileIds() =>
        [.. Elements<AvatarElement>().Select(avatar => avatar.GetAvatarProfileId()).OfType<string>().Distinct()];

    public bool HasRole(int avatarModelId) => Roles.ContainsKey(avatarModelId);

    public AvatarMovieProperty GetOrCreateAvatarMovieProperty(int avatarModelId)
    {
        if (!Roles.TryGetValue(avatarModelId, out var role))
        {
            Roles[avatarModelId] = role = new AvatarMovieProperty
            {
                AvatarActorName = AnyFree(EditRolePopup.RandomNames, Roles.Values.Select(other => other.AvatarActorName).OfType<string>()),
                Color = AnyFree(EditRolePopup.Colors, Roles.Values.Select(other => other.Color)),
            };
        }

        return role;
    }

    /// <summary>Sets the name of a role. If it is empty, the role gets a random name.</summary>
    public void SetActorName(int actorElementId, string? actorName)
    {
        var role = Roles[actorElementId];
        if (role.AvatarActorName == actorName)
            return;

        if (string.IsNullOrEmpty(actorName))
        {
            if (GetElementWithId(actorElementId) is null)
            {
                Report.Error($"MovieViewer.SetActorName:: Could not find avatar with id {actorElementId}");
            }
            else
            {
                actorName = EditRolePopup.GetRandomRoleName();
                if (IsSubtitleCurrentActor(actorElementId))
                    OnSubtitleActorsNameChangedToDefault?.Invoke(actorName);
            }
        }

        role.AvatarActorName = actorName;
        role.TellChange();
    }

    public void SetActorSubtitleColor(int actorElementId, Color color)
    {
        var role = Roles[actorElementId];
        if (role.Color == color)
            return;

        role.Color = color;
        role.TellChange();
    }

    public AvatarElement? GetAvatarElementFromAvatarProperty(AvatarMovieProperty property) =>
        Roles.Where(role => role.Value == property).Select(role => GetElementWithId(role.Key)).FirstOrDefault() as AvatarElement;

    /// <summary>Removes an avatar's role and all its subtitles. Call it when the avatar is removed from the movie.</summary>
    public void RemoveAvatarDependencies(int ugcElementId)
    {
        Roles.Remove(ugcElementId);
        foreach (var clip in Clips)
            clip.Model.Subtitles.RemoveAll(subtitle => subtitle.ActorElementId == ugcElementId);
    }

    public bool IsSubtitleCurrentActor(int actorElementId) => currentClip?.IsSubtitleCurrentActor(actorElementId) == true;

    public SubtitleModel? GetSubtitle() => currentClip?.GetSubtitle();

    public void RemoveSubtitleInCurrentClipOfAvatar(int avatarId)
    {
        if (!IsSubtitleCurrentActor(avatarId))
            return;

        currentClip!.RemoveSubtitle();
        subtitleController.OrNull()?.Show(false);
    }

    public void ShowSubtitle(string? text, string? avatarActorName, Color color, bool selectInput) =>
        subtitleController.OrNull()?.SetSubtitle(text, avatarActorName, color, selectInput);

    /// <summary>Chooses a random name or colour that no other role has, so that roles can be told apart; if all are taken, any.</summary>
    private static T AnyFree<T>(IReadOnlyList<T> all, IEnumerable<T> taken) =>
        all.Except(taken).ToArray() is { Length: > 0 } free ? Random.Shared.GetItems(free, 1)[0] : all[Random.Shared.Next(all.Count)];

    private static float DisplayTimeOf(string? text, float clipDuration)
    {
        var time = AvatarHelperUtil.CalculateDisplayTimeFromText(text?.Length ?? 0);
        return time < clipDuration && clipDuration - time < SubtitleMargin ? clipDuration : time;
    }

    private void ShowSubtitle(MovieClip clip)
    {
        if (clip.GetSubtitle() is not { } subtitle)
        {
            subtitleController.OrNull()?.Show(false);
            return;
        }

        // In a stranger's movie the speaking avatar may have no role.
        var role = Roles.GetValueOrDefault(subtitle.ActorElementId);
        ShowSubtitle(subtitle.Text, role?.AvatarActorName, role?.Color ?? Color.White, selectInput: false);
    }

    /// <summary>A line can run on into clips without one.</summary>
    private void Speak(MovieClip clip)
    {
        if (clip.GetSubtitle() is not { } subtitle)
            return;

        foreach (var avatar in Elements<AvatarElement>())
            avatar.StopTalking();
        ShowSubtitle(clip);
        subtitleController.OrNull()?.StartTime(DisplayTimeOf(subtitle.Text, clip.GetDuration()));
        (GetElementWithId(subtitle.ActorElementId) as AvatarElement)?.Talk(subtitle.Text?.Length ?? 0);
    }
}
