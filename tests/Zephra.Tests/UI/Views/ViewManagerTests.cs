/*
 * Tests ViewManager from opening a view to releasing its template: plain, persistent, exclusive
 * and screen-based opens, with cancellation, failure and shutdown on the way. Tests add templates
 * or screens first, start an open on a layer, and let Script.Finish or Script.RunFrames carry the
 * work forward. Assets.IsSlow holds loads back so that a test can act while an open is pending,
 * and Assets.InUse shows which templates are still held. The small models and views at the end
 * give these tests something to bind, click and close.
 */
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Tests.UI;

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

        views.CloseAll(force: false);
        Script.RunFrames();
        Assert.Equal((false, true, 1), (plain.IsAlive(), persistent.IsAlive(), gone));
        // The persistent view still uses the template, so "panel" stays held until that view is
        // destroyed too.
        Assert.Equal(["panel"], Assets.InUse);

        persistent.SceneObject.Destroy();
        Script.RunFrames();
        Assert.Empty(Assets.InUse);
    }

    [Fact]
    public void An_open_that_is_given_up_or_fails_leaves_nothing_behind()
    {
        Assets.IsSlow = true;
        using var impatience = new CancellationTokenSource();
        var given = views.OpenTemplateAsync<SimpleView>("panel", "Front", impatience.Token);
        var closed = views.OpenTemplateAsync<SimpleView>("panel", "Front", CancellationToken.None);
        // The two pending opens end differently: the cancelled token makes the first throw, while
        // the forced CloseAll lets the second finish with null.
        impatience.Cancel();
        views.CloseAll(force: true);

        Assert.ThrowsAny<OperationCanceledException>(() => Script.Finish(given));
        Assert.Null(Script.Finish(closed));
        Assets.IsSlow = false;
        Assert.Null(Script.Finish(views.OpenTemplateAsync<SimpleView>("missing", "Front", default)));
        // Only the missing template is reported; giving up or closing a pending open logs no
        // error.
        Assert.Equal(["TemplateViewLoader::LoadAsync Failed to load view (missing)"], Reported.Errors);
        Assert.Empty(Assets.InUse);
        Assert.Equal(0, Managers.UIManager.GetLayer("Front")!.ChildCount);
    }

    [Fact]
    public void A_program_that_ends_meanwhile_is_no_failure_of_a_view()
    {
        Assets.IsSlow = true;
        var opening = views.OpenTemplateAsync<SimpleView>("panel", "Front", CancellationToken.None);

        // Disposing the loop must itself cancel the pending open, so the task is checked directly,
        // without running further frames.
        App.Loop.Dispose();

        Assert.True(opening.IsCanceled);
    }

    [Fact]
    public void Whoever_opens_a_view_without_waiting_reports_no_end_of_the_program()
    {
        PlainTexts.Install();
        // Code that resolves IViewManager now gets the same instance whose IsOpening is checked
        // below.
        ServiceLocator.GetInstance<IInjector>().Register<IViewManager>(views);
        Assets.IsSlow = true;
        new FilteredWordsTooltipOpenEventHandler(views, EventBus.Instance).Execute(new FilteredWordsTooltipOpenEvent(Direction.Right, Managers.UIManager.GetLayer("Front")!, new FilteringInfo(), new Profile("me")));
        GenericPopupHelper.ShowPopup("title", "body", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
        // Something must still be opening here, or disposing the loop would interrupt nothing and
        // the test would prove nothing.
        Assert.True(views.IsOpening);

        App.Loop.Dispose();

        Assert.Empty(Reported.Exceptions);
    }

    [Fact]
    public void A_view_follows_its_model_and_ends_with_it()
    {
        AddTemplate("counter", """{ "name": "Counter", "rect": "stretch", "components": ["CounterView", "Button"] }""");
        var view = Script.Finish(views.OpenTemplateAsync<CounterView>("counter", "Front", default))!;
        var first = view.ViewModel = new Counter();
        Script.RunFrames();
        // Replacing the model must also drop the bindings to the old one, which is why first.Count
        // is expected to stay 0.
        var model = view.ViewModel = new Counter();

        view.SceneObject.Get<Engine.UI.Button>()!.Clicked.Invoke();
        // The first click raises Count from 0 to 1, which turns the command's condition false, so
        // this second click changes nothing and the button is no longer interactable.
        view.SceneObject.Get<Engine.UI.Button>()!.Clicked.Invoke();

        Assert.Equal((0, 1, 1), (first.Count, model.Count, view.Shown));
        Assert.False(view.SceneObject.Get<Engine.UI.Button>()!.IsInteractable);
        model.Close();
        Script.RunFrames();
        Assert.False(view.IsAlive());
        Assert.Empty(Assets.InUse);
    }

    [Fact]
    public void Exclusive_opens_take_turns_and_share_the_view_of_their_type()
    {
        AddTemplate("counter", """{ "name": "Counter", "rect": "stretch", "components": ["CounterView", "Button"] }""");
        Assets.IsSlow = true;
        var first = views.OpenExclusiveTemplateAsync<SimpleView>("panel", "Front", default);
        var second = views.OpenExclusiveTemplateAsync<SimpleView>("panel", "Critical", default);
        using var impatience = new CancellationTokenSource();
        // This open asks for another view type but still waits its turn: after three frames only
        // "panel" is in use, and the cancellation reaches it while it is queued.
        var third = views.OpenExclusiveTemplateAsync<CounterView>("counter", "Front", impatience.Token);
        Script.RunFrames(3);
        Assert.Equal(["panel"], Assets.InUse);
        impatience.Cancel();

        Assets.Deliver();
        var view = Script.Finish(first)!;
        Assert.Same(view, Script.Finish(second));
        // The second caller gets the existing view, moved from Front to the layer it asked for.
        Assert.Same(Managers.UIManager.GetLayer("Critical"), view.Transform.Parent);
        Assert.ThrowsAny<OperationCanceledException>(() => Script.Finish(third));

        view.Close();
        // No frame runs between Close and this check, so a closed view must be out of reach at
        // once and the next exclusive open must create a new one.
        Assert.Null(views.GetExistingViewByType<SimpleView>());
        Assets.IsSlow = false;
        Assert.NotSame(view, Script.Finish(views.OpenExclusiveTemplateAsync<SimpleView>("panel", "Front", default)));
    }

    [Fact]
    public void Closing_one_of_two_views_leaves_the_other_within_reach()
    {
        var (first, second) = (Open("panel"), Open("panel"));
        first.Close();

        Assert.Same(second, views.GetExistingViewByType<SimpleView>());
        // Closing by the base type View also takes the remaining SimpleView.
        views.CloseAll<View>(force: false);
        Script.RunFrames();
        Assert.False(second.IsAlive());
    }

    [Fact]
    public void A_view_on_a_screen_fills_its_parts_and_goes_with_it()
    {
        AddScreens();
        Write("greeting", """{ "id": "greeting", "children": [{ "type": "text", "instance-id": "words", "name": "words", "localize-key": "Hello {0}!" }] }""");

        var view = Script.Finish(views.OpenLoadableAsync<GreetingView>("greeting", "Front", default))!;
        view.ViewModel = new Counter();
        Script.RunFrames();
        Assert.Equal("Hello Ada!", view.Words);
        Assert.Same(Managers.UIManager.GetLayer("Front"), view.Transform.Parent);

        // Closing the screen's loadable, not the view, must end the view as well and call
        // OnLoadableClosed once.
        view.SceneObject.Get<UILoadable>()!.Close();
        Script.RunFrames();
        Assert.Equal((false, 1), (view.IsAlive(), GreetingView.Closed));
        // The id "lost" is in the map but has no layout written for it, so the open gives null and
        // reports an error.
        Assert.Null(Script.Finish(views.OpenLoadableAsync<GreetingView>("lost", "Front", default)));
        Assert.Contains("[ViewManager] Failed to load loadable lost", Reported.Errors);
    }

    [Fact]
    public void A_screen_that_is_closed_while_it_loads_keeps_nobody_waiting_for_its_view()
    {
        AddScreens();
        Write("greeting", """{ "id": "greeting" }""");
        Assets.IsSlow = true;
        var first = views.OpenExclusiveLoadableAsync<GreetingView>("greeting", "Front", default);
        var second = views.OpenExclusiveLoadableAsync<GreetingView>("greeting", "Front", default);

        Managers.UIManager.CloseAllInstancesOf("greeting");
        // Slowness is switched off before Deliver so that a load started by the second open, once
        // the first has ended, is not held back.
        Assets.IsSlow = false;
        Assets.Deliver();

        Assert.Null(Script.Finish(first));
        Assert.NotNull(Script.Finish(second));
    }

    /// <summary>
    /// Order matters here: the files are written before the config is loaded, and
    /// GameConfig.Instance is set before Initialize. Other.json points to UIConfig, whose "layouts"
    /// path is the folder that holds the id map.
    /// </summary>
    private void AddScreens()
    {
        WriteContent("layouts/ui_resource_id_map.json", """{ "greeting": "greeting", "lost": "lost" }""");
        WriteContent("config/Other.json", """{ "type": "GameConfig", "fields": { "uiConfig": "config/UIConfig" } }""");
        WriteContent("config/UIConfig.json", """{ "type": "UIConfig", "fields": { "IdMapFileProjectPath": "layouts" } }""");
        GameConfig.Instance = App.Resources.Load<GameConfig>("config/Other");
        UIInitializationSetup.Initialize();
    }

    private SimpleView Open(string address) => Script.Finish(views.OpenTemplateAsync<SimpleView>(address, "Front", default))!;
}

/// <summary>Counts to one.</summary>
public sealed class Counter : ViewModel
{
    private int count;

    /// <summary>
    /// The model sets no upper limit; the stop at one comes from the command in CounterView.
    /// </summary>
    public int Count
    {
        get => count;
        set => SetField(ref count, value);
    }
}

public sealed class CounterView : ViewModelView<Counter>
{
    public int Shown { get; private set; }

    protected override void OnViewModelSet()
    {
        Bind(nameof(Counter.Count)).To(() => Shown = ViewModel!.Count);
        // The second lambda decides whether the command may run: true at 0, false at 1.
        Bind(SceneObject.Get<Engine.UI.Button>()!).To(new RelayCommand(() => ViewModel!.Count++, () => ViewModel!.Count < 1));
    }
}

public sealed class GreetingView : LoadableView<Counter>
{
    /// <summary>
    /// Static, so the test can read it after the view is gone; setting a model puts it back to 0.
    /// </summary>
    public static int Closed { get; private set; }

    /// <summary>
    /// Null while there is no loadable or it has no "words" component.
    /// </summary>
    public string? Words => Loadable?.GetComponentById<TextUI>("words")?.GetText();

    protected override void OnViewModelSet(UILoadable loadable)
    {
        Closed = 0;
        // Fills the {0} of the label, so "Hello {0}!" becomes "Hello Ada!".
        FormatLabel("words", "Ada");
        // The greeting screen has no component called "nothing", so this call must cope with an
        // unknown id.
        SetComponentVisible("nothing", false);
    }

    protected override void OnLoadableClosed(UILoadable loadable) => Closed++;
}
