/*
 * Tests the ViewManager of Zephra.Views through the life of template views: opening on a layer,
 * cancelling, failing, binding to a model and closing. The constructor supplies the "panel"
 * template, Script.Finish and Script.RunFrames carry pending work forward, and Assets.InUse shows
 * whether a template has been released. Counter and CounterView provide a model and a clickable
 * view for the binding test.
 */
using Zephra.Tests.UI;
using Zephra.Views;

namespace Zephra.Tests.Views;

public sealed class ViewManagerTests : ScreenFixture
{
    private readonly ViewManager views = new();

    public ViewManagerTests() => AddTemplate("panel", """{ "name": "Panel", "rect": "stretch", "components": ["SimpleView"] }""");

    [Fact]
    public void A_view_holds_its_template_until_it_goes()
    {
        var plain = Open("panel");
        var persistent = Script.Finish(views.OpenPersistentTemplateAsync<SimpleView>("panel", "Front", default))!;
        var gone = 0;
        plain.Destroyed += _ => gone++;
        Assert.Same(Managers.UIManager.GetLayer("Front"), plain.Transform.Parent);

        // Without force the persistent view survives, and because it shares the template, "panel"
        // stays in use until it is destroyed below.
        views.CloseAll(force: false);
        Script.RunFrames();
        Assert.Equal((false, true, 1), (plain.IsAlive(), persistent.IsAlive(), gone));
        Assert.Equal(["panel"], Assets.InUse);

        persistent.SceneObject.Destroy();
        Script.RunFrames();
        Assert.Empty(Assets.InUse);
    }

    [Fact]
    public void An_open_that_is_given_up_or_fails_leaves_nothing_behind()
    {
        // Keeps both loads pending, so that the cancellation and the forced close hit opens that
        // are not finished: the first then throws, the second yields null.
        Assets.IsSlow = true;
        using var impatience = new CancellationTokenSource();
        var given = views.OpenTemplateAsync<SimpleView>("panel", "Front", impatience.Token);
        var closed = views.OpenTemplateAsync<SimpleView>("panel", "Front", CancellationToken.None);
        impatience.Cancel();
        views.CloseAll(force: true);

        Assert.ThrowsAny<OperationCanceledException>(() => Script.Finish(given));
        Assert.Null(Script.Finish(closed));
        Assets.IsSlow = false;
        Assert.Null(Script.Finish(views.OpenTemplateAsync<SimpleView>("missing", "Front", default)));
        Assert.Equal(["TemplateViewLoader::LoadAsync Failed to load view (missing)"], Reported.Errors);
        Assert.Empty(Assets.InUse);
        Assert.Equal(0, Managers.UIManager.GetLayer("Front")!.ChildCount);
    }

    [Fact]
    public void A_view_follows_its_model_and_ends_with_it()
    {
        AddTemplate("counter", """{ "name": "Counter", "rect": "stretch", "components": ["CounterView", "Button"] }""");
        var view = Script.Finish(views.OpenTemplateAsync<CounterView>("counter", "Front", default))!;
        var first = view.ViewModel = new Counter();
        Script.RunFrames();
        // The view now follows this second model; clicks must leave the first at 0.
        var model = view.ViewModel = new Counter();

        view.SceneObject.Get<Engine.UI.Button>()!.Clicked.Invoke();
        // Count is already 1, so the command refuses this click and Count stays there.
        view.SceneObject.Get<Engine.UI.Button>()!.Clicked.Invoke();

        Assert.Equal((0, 1, 1), (first.Count, model.Count, view.Shown));
        Assert.False(view.SceneObject.Get<Engine.UI.Button>()!.IsInteractable);
        model.Close();
        Script.RunFrames();
        Assert.False(view.IsAlive());
        Assert.Empty(Assets.InUse);
    }

    private SimpleView Open(string address) => Script.Finish(views.OpenTemplateAsync<SimpleView>(address, "Front", default))!;
}

/// <summary>Counts to one.</summary>
public sealed class Counter : ViewModel
{
    private int count;

    public int Count
    {
        get => count;
        // Going through SetField lets the binding on Count hear of the change and update Shown.
        set => SetField(ref count, value);
    }
}

public sealed class CounterView : ViewModelView<Counter>
{
    public int Shown { get; private set; }

    protected override void OnViewModelSet()
    {
        Bind(nameof(Counter.Count)).To(() => Shown = ViewModel!.Count);
        // The command may run only while Count is below 1, which also governs whether the button
        // is interactable.
        Bind(SceneObject.Get<Engine.UI.Button>()!).To(new RelayCommand(() => ViewModel!.Count++, () => ViewModel!.Count < 1));
    }
}
