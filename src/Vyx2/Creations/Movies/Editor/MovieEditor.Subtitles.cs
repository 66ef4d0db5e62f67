using Zephra.Account;

namespace Vyx2.Creations;

/// <remarks>One avatar can speak in each clip. The text filter checks all texts; a late result for a text that has changed is ignored.</remarks>
public sealed partial class MovieEditor
{
    /// <summary>Raised with the clip's subtitle after the text filter has replaced forbidden words.</summary>
    public event Action<string>? OnSubtitleWasSifted;

    public void ShowEmptySubtitle(int avatarElementId)
    {
        if (selectedClip is null)
            return;

        Deselect();
        var role = movieViewer.GetOrCreateAvatarMovieProperty(avatarElementId);
        selectedClip.AddSubtitle(new SubtitleModel { ActorElementId = avatarElementId, Text = "" });
        movieViewer.ShowSubtitle("", role.AvatarActorName, role.Color, selectInput: true);
    }

    /// <summary>Stores the subtitle while it is being typed, because the program may close before the player has finished.</summary>
    public void KeepSubtitleText(string text) => selectedClip?.GetSubtitle()?.Text = text;

    public void SetNewSubtitleText(string text)
    {
        if (selectedClip?.GetSubtitle() is not { } subtitle)
            return;

        subtitle.Text = text;
        PreCheckSubtitle(selectedClip).Detach("A subtitle could not be checked");
    }

    /// <summary>
    /// Empties each subtitle that is nothing but the player's password. Not only that of the chosen clip, because the click that ended the
    /// writing may have chosen another one or made a new one.
    /// </summary>
    public void EmptySubtitlesWithPassword()
    {
        foreach (var subtitle in movieViewer.Clips.Select(clip => clip.GetSubtitle()))
        {
            if (CheckForPassword.IsWholePasswordIn(subtitle?.Text))
                subtitle!.Text = "";
        }
    }

    public void DeleteSubtitle() => selectedClip?.RemoveSubtitle();

    protected override async Task FilterEachText()
    {
        await base.FilterEachText();
        foreach (var clip in movieViewer.Clips.ToList())
        {
            foreach (var text in clip.Tracks.OfType<TextElementTrack>().Select(track => track.GetTypedModel()).ToList())
                text.Text = await FilterText(text.Text ?? "", EditorToken);
            await PreCheckSubtitle(clip);
        }

        foreach (var avatar in AllElements().OfType<AvatarElement>().ToList())
            await PreCheckActorName(avatar.Id, movieViewer.GetOrCreateAvatarMovieProperty(avatar.Id).AvatarActorName ?? "");
    }

    protected override void FilterText(IFilteredTextContainer container) => FilterTextOf(container, selectedClip).Detach("The words in a movie could not be checked");

    private async Task PreCheckSubtitle(MovieClip clip)
    {
        if (clip.GetSubtitle() is not { Text: { } text } subtitle)
            return;

        var filtered = await FilterText(text, EditorToken);
        if (filtered.Length == 0 || subtitle.Text != text)
            return;

        subtitle.Text = filtered;
        if (clip == selectedClip && clip.GetSubtitle() == subtitle)
            OnSubtitleWasSifted?.Invoke(filtered);
    }

    private async Task FilterTextOf(IFilteredTextContainer container, MovieClip? clip)
    {
        var text = container.GetText();
        var filtered = await FilterText(text, EditorToken);
        if (filtered == text || !((UGCElement)container).IsAlive())
            return;

        if (container is UGCTextElement element && clip is not null && TryFindTrack<TextElementTrack>(element, clip, out var track) && track.GetTypedModel().Text == text)
            track.GetTypedModel().Text = filtered;
        if (clip == selectedClip && container.GetText() == text)
            container.SetText(filtered);
    }
}
