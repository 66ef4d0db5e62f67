/*
 * Films each winner's avatar on a stage of its own and shows the result in the picture for that
 * place. Setting the view model creates one stage for each picture, pairs the creation views with
 * their models and binds to WinnerIds. A change of the ids cancels the running load and starts
 * ShowAvatars, which first shows or hides the places and then loads the avatars one after another.
 * Stages and pictures share their index, which is the place counted from 0.
 */
using System.Numerics;
using Engine.UI;
using Vyx2.Avatars;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Shows the winners, whose avatars dance beside their creations.</summary>
public sealed class CompetitionWinnersView : ViewModelView<CompetitionWinnersViewModel>
{
    /// <summary>
    /// One is drawn at random for each avatar that loads; the place plays no part in the choice.
    /// </summary>
    private static readonly string[] AnimationNames =
        ["quiz_clapping_1", "quiz_clapping_2", "quiz_position_1st", "quiz_position_2nd", "quiz_position_3rd", "quiz_position_4th"];

    private CancellationTokenSource loading = new();
    private RenderTextureVisualizerAvatar[] textureVisualizers = [];

    /// <summary>The template of the hidden stage on which a winner's avatar is filmed.</summary>
    [Authored]
    private Template Stage { get; set; } = null!;

    /// <summary>The pictures of the dancing avatars, one for each place.</summary>
    [Authored]
    private RawImage[] AvatarPictures { get; set; } = [];

    [Authored]
    private CompetitionWinnerUgcView[] UgcViews { get; set; } = [];

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        textureVisualizers = [.. AvatarPictures.Select((_, i) => CreateStage(i))];
        // Zip stops at the shorter side, so a surplus view gets no model.
        foreach (var (view, winner) in UgcViews.Zip(model.UgcViewModels))
            view.ViewModel = winner;
        Bind(nameof(model.WinnerIds)).To(() =>
        {
            loading.Cancel();
            loading = new CancellationTokenSource();
            ShowAvatars(model, loading.Token).Detach("The winners are not shown");
        });
    }

    protected override void Release()
    {
        // Loading is cancelled before the stages it works on are destroyed.
        loading.Cancel();
        foreach (var visualizer in textureVisualizers)
            visualizer.OrNull()?.SceneObject.Destroy();
        base.Release();
    }

    private RenderTextureVisualizerAvatar CreateStage(int place)
    {
        var stage = Stage.Instantiate();
        // Stages stand 20 units apart, at x 0, 20 and 40 for the first three places, so no two
        // share a spot.
        stage.Transform.Position = new Vector3(20f * place, 1900f, 0f);
        return stage.Get<RenderTextureVisualizerAvatar>()!;
    }

    private async Task ShowAvatars(CompetitionWinnersViewModel model, CancellationToken token)
    {
        var winners = model.WinnerIds;
        // Visibility is settled for all places before the first await, so places without a winner
        // disappear at once. With two winners and three stages, index 2 is hidden together with
        // the parent of its picture.
        for (var i = 0; i < textureVisualizers.Length; i++)
        {
            Show(i, i < winners.Length);
            AvatarPictures[i].Transform.Parent!.SceneObject.SetActive(i < winners.Length);
        }

        try
        {
            for (var i = 0; i < Math.Min(winners.Length, textureVisualizers.Length); i++)
            {
                var isLoaded = await textureVisualizers[i].LoadAvatar(winners[i], token);
                // A newer load may have taken over the stages during the await; stopping here
                // keeps this one from animating or hiding them.
                token.ThrowIfCancellationRequested();
                if (isLoaded)
                    textureVisualizers[i].PlayAnimation(AnimationNames[SharedRandom.Range(0, AnimationNames.Length)], loop: true);
                else
                    Show(i, isVisible: false);
            }
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "The avatars of the winners could not be shown");
        }
    }

    private void Show(int place, bool isVisible)
    {
        var (visualizer, picture) = (textureVisualizers[place], AvatarPictures[place]);
        visualizer.SceneObject.SetActive(isVisible);
        picture.SceneObject.SetActive(isVisible);
        picture.Texture = visualizer.GetRenderTexture();
    }
}
