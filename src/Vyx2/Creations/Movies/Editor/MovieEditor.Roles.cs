using Vyx2.UI;
using Zephra.Social;

namespace Vyx2.Creations;

/// <remarks>Each avatar plays a role, which has a name and a colour.</remarks>
public sealed partial class MovieEditor
{
    private CancellationTokenSource? openingRolePopup;
    private EditRolePopup? editRolePopup;
    private bool hasAddedFirstAvatar;

    public event Action<string>? OnSubtitleActorsNameChanged;

    public event Action<Color>? OnSubtitleActorsColorChanged;

    public event Action? EditRolePopupClosed;

    public void OpenEditRolePopup(string? profileId, AvatarMovieProperty role, int avatarElementId)
    {
        openingRolePopup?.Cancel();
        openingRolePopup = CancellationTokenSource.CreateLinkedTokenSource(EditorToken);
        OpenEditRolePopup(profileId, role, avatarElementId, openingRolePopup.Token).Detach("A role could not be changed");
    }

    /// <summary>Opens the popup for the role of the avatar that speaks in the clip.</summary>
    public void OpenEditRolePopup()
    {
        if (movieViewer.GetSubtitle() is { } subtitle && movieViewer.GetElementWithId(subtitle.ActorElementId) is AvatarElement avatar && avatar.GetAvatarProfileId() is { } profileId)
            OpenEditRolePopup(profileId, movieViewer.GetOrCreateAvatarMovieProperty(subtitle.ActorElementId), avatar.Id);
    }

    public void SetNewActorName(string actorName, int actorElementId)
    {
        movieViewer.SetActorName(actorElementId, actorName);
        PreCheckActorName(actorElementId, actorName).Detach("The name of a role could not be checked");
    }

    public void SetNewSubtitleColor(Color color, int actorElementId) => movieViewer.SetActorSubtitleColor(actorElementId, color);

    /// <summary>Lets the player name the role of a new avatar, except for the first one in a new movie, which is his own.</summary>
    private void ShowEditRolePopupIfNotTheFirstAvatar(AvatarElement avatar)
    {
        var role = movieViewer.GetOrCreateAvatarMovieProperty(avatar.Id);
        if (hasAddedFirstAvatar || AvatarCount > 1)
            OpenEditRolePopup(avatar.GetAvatarProfileId(), role, avatar.Id);
        hasAddedFirstAvatar = true;
    }

    private async Task OpenEditRolePopup(string? profileId, AvatarMovieProperty role, int avatarElementId, CancellationToken token)
    {
        // The avatar may have been removed from the movie while the profile was loading.
        if (await Profile.LoadProfileAsync(profileId, token) is not { } profile || !movieViewer.HasRole(avatarElementId))
        {
            EditRolePopup_Closed();
            return;
        }

        CloseRolePopup();
        editRolePopup = EditRolePopup.Open(profile, role, avatarElementId);
        editRolePopup.OnRoleChangesAccepted += EditRolePopup_OnRoleChangesAccepted;
        editRolePopup.EditRolePopupClosed += EditRolePopup_Closed;
    }

    private void CloseRolePopup()
    {
        editRolePopup?.OnRoleChangesAccepted -= EditRolePopup_OnRoleChangesAccepted;
        editRolePopup?.EditRolePopupClosed -= EditRolePopup_Closed;
        UIUtility.Close(ref editRolePopup);
    }

    private void EditRolePopup_OnRoleChangesAccepted(RoleChangeEventData data)
    {
        SetNewActorName(data.ActorName, data.ActorElementId);
        movieViewer.SetActorSubtitleColor(data.ActorElementId, data.RoleColor);
        if (!movieViewer.IsSubtitleCurrentActor(data.ActorElementId))
            return;

        OnSubtitleActorsColorChanged?.Invoke(data.RoleColor);
        OnSubtitleActorsNameChanged?.Invoke(data.ActorName);
    }

    private void EditRolePopup_Closed() => EditRolePopupClosed?.Invoke();

    /// <summary>Checks a role's name with the text filter. The result is ignored if the name has changed meanwhile.</summary>
    private async Task PreCheckActorName(int actorElementId, string actorName)
    {
        var filtered = await FilterText(actorName, EditorToken);
        if (filtered.Length == 0 || filtered == actorName || movieViewer.GetOrCreateAvatarMovieProperty(actorElementId).AvatarActorName != actorName)
            return;

        movieViewer.SetActorName(actorElementId, filtered);
        if (selectedClip?.IsSubtitleCurrentActor(actorElementId) == true)
            OnSubtitleActorsNameChanged?.Invoke(filtered);
    }
}
