using Engine.Tweens;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Social;

public sealed class SpecialGreetingsView : ViewModelView<SpecialGreetingsViewModel>
{
    private const float SnapSeconds = 0.5f;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private ItemRendererView RendererView { get; set; } = null!;

    [Authored]
    private SceneObject RendererTemplate { get; set; } = null!;

    [Authored]
    private SceneObject Spinner { get; set; } = null!;

    /// <summary>The visible area of the list.</summary>
    [Authored]
    private RectTransform ScrollRect { get; set; } = null!;

    /// <summary>Beside the list, or in a high window below its rows, so that a hint covers none of their words.</summary>
    [Authored]
    private RectTransform HintPlace { get; set; } = null!;

    /// <summary>Gives the place for a hint about a part of the list, in a wide window at its height.</summary>
    public Transform PlaceBeside(Transform part)
    {
        if (App.Screen.Width >= App.Screen.Height)
            HintPlace.Position = HintPlace.Position with { Y = part.Position.Y };
        return HintPlace;
    }

    protected override void OnCreated() => RendererView.MakeRenderer = new TemplateRendererFactory(RendererTemplate, RendererView.Container).CreateInstance;

    protected override void OnViewModelSet()
    {
        Bind(nameof(ViewModel.RendererViewModels)).To(RendererViewModelsChanged);
        Bind(CloseButton).To(ViewModel!.CloseCommand);
    }

    private void RendererViewModelsChanged()
    {
        Spinner.SetActive(ViewModel!.RendererViewModels is null);
        if (ViewModel.RendererViewModels is not { } rows)
            return;

        RendererView.BindRenderer = (renderer, index) => ((SpecialGreetingRenderer)renderer).SetModel(rows[index]);
        RendererView.ModelsSource = rows;
        if (rows.FindIndex(row => row.GreetingType == ViewModel.DefaultType) is >= 0 and var wanted)
            PointOut(wanted).Detach("The greeting to answer with was not pointed out");
    }

    private async Task PointOut(int index)
    {
        await App.Loop.EndOfFrame(Lifetime);
        if (index > 0)
            SnapTo(index);
        RendererView.SelectedIndex = index;
    }

    /// <summary>Scrolls a row to the top of the list, or as close to it as possible.</summary>
    private void SnapTo(int index)
    {
        var content = RendererView.Container;
        var rowTop = -((RectTransform)content.Children[index]).OffsetMax.Y;
        content.TweenAnchoredY(MathF.Min(rowTop, MathF.Max(0f, content.Height - ScrollRect.Height)), SnapSeconds).SetDelay(SnapSeconds);
    }
}
