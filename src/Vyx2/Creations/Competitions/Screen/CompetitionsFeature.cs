using Vyx2.Core;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The full-screen view of competitions. It begins with the latest one, or with the one whose id is given.</summary>
[RegisteredFeature(FeatureType.Competitions, IsReusable = true)]
public sealed class CompetitionsFeature : IFeature<string>
{
    private const string Template = "ui_competitions_main";

    private CompetitionsViewModel? viewModel;
    private CancellationTokenSource? tokenSource;

    public event Action<IFeature>? Closed;

    /// <summary>Opens the competitions for a player who is not choosing an entry, and closes the screens that would cover them.</summary>
    public static void OpenAnew()
    {
        FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.UGCPreview);
        Managers.ViewManager.CloseAll<UgcBrowserView>(force: false);
        FeatureManager.Instance.OpenFeature(FeatureType.Competitions);
    }

    public void Open() => Open(model => model.OpenLatestCompetition());

    public void Open(string parameter) => Open(model => model.OpenCompetition(parameter));

    public void Close() => viewModel?.Close();

    private void Open(Action<CompetitionsViewModel> begin)
    {
        // The old model is forgotten before it closes, so that the feature does not count as closed while a new screen replaces the old one.
        var former = viewModel;
        viewModel = null;
        former?.Close();
        var (model, source) = (ViewModelFactory.Create<CompetitionsViewModel>(), new CancellationTokenSource());
        (viewModel, tokenSource) = (model, source);
        model.Closed += () => OnClosed(model, source);
        begin(model);
        CreateView(model, source.Token).Detach("The competitions are not shown");
    }

    /// <summary>Opens the view, which disposes its model. If there is no view in the end, the model is disposed here.</summary>
    private static async Task CreateView(CompetitionsViewModel model, CancellationToken token)
    {
        CompetitionsView? view = null;
        try
        {
            view = await Managers.ViewManager.OpenTemplateAsync<CompetitionsView>(Template, nameof(UIConfig.FixedLayers.Back), token);
            token.ThrowIfCancellationRequested();
        }
        catch (OperationCanceledException)
        {
            view?.Close();
            view = null;
        }

        if (view is null)
        {
            model.Close();
            model.Dispose();
            return;
        }

        view.ViewModel = model;
        if (view.Transform.Parent?.GetInChildren<UgcBrowserView>() is { } browser)
        {
            view.Transform.SiblingIndex = browser.Transform.SiblingIndex;
            view.Get<OverlaySettings>()?.UpdateTransform();
        }
    }

    private void OnClosed(CompetitionsViewModel model, CancellationTokenSource source)
    {
        source.Cancel();
        if (viewModel != model)
            return;

        (viewModel, tokenSource) = (null, null);
        Closed?.Invoke(this);
    }
}
