/*
 * Tests popups built with GenericPopupBuilder: which clicks close them, which of them outlast
 * CloseAll and a logout, and how names inside their texts are escaped. The constructor registers
 * the event bus, the view manager and the popup template, all of which must be in place before
 * Show opens anything. Show and Click then drive the popups, the button callbacks write to
 * answers, and OpenPopups reads from the Front layer what is still there.
 */
using Engine.Text;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class GenericPopupTests : ScreenFixture
{
    private readonly List<string> answers = [];

    public GenericPopupTests()
    {
        PlainTexts.Install();
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IEventBus>(EventBus.Instance);
        injector.Register<IViewManager, ViewManager>();
        // The fields find the buttons by id, as in "#accept", while Click looks for their names,
        // so both spellings matter.
        AddTemplate("zep_generic_flex_popup", """
            {
              "name": "Popup", "rect": "stretch",
              "components": [{ "type": "GenericFlexPopupView", "fields": { "acceptButton": "#accept", "declineButton": "#decline" } }],
              "children": [{ "name": "Accept", "id": "accept", "rect": "stretch", "components": ["Button"] }, { "name": "Decline", "id": "decline", "rect": "stretch", "components": ["Button"] }]
            }
            """);
    }

    private static List<GenericFlexPopupView> OpenPopups => Managers.UIManager.GetLayer("Front")!.SceneObject.GetAllInChildren<GenericFlexPopupView>();

    [Fact]
    public void Each_button_answers_and_closes_only_where_it_is_meant_to()
    {
        Show(PersistentState.NOT_PERSISTANT);
        // Decline is built with closeOnClick false: it answers "no" and leaves the popup open for
        // the Accept click.
        Click("Decline");
        Assert.Single(OpenPopups);

        Click("Accept");

        Assert.Empty(OpenPopups);
        Assert.Equal(["no", "yes"], answers);
    }

    [Fact]
    public void Popups_that_outlive_a_scene_may_still_end_with_the_session()
    {
        Show(PersistentState.NOT_PERSISTANT);
        Show(PersistentState.PERSISTANT);
        Show(PersistentState.PERSISTANT_BUT_CLOSE_ON_LOGOUT);

        // An unforced close takes just the NOT_PERSISTANT popup, so three become two.
        ServiceLocator.GetInstance<IViewManager>().CloseAll(force: false);
        Script.RunFrames();
        Assert.Equal(2, OpenPopups.Count);

        // Asking for confirmation ends no session, so both popups stay; the real logout below
        // closes PERSISTANT_BUT_CLOSE_ON_LOGOUT and leaves one.
        EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.PROMPT_LOGOUT_CONFIRMATION));
        Script.RunFrames();
        Assert.Equal(2, OpenPopups.Count);
        EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        Script.RunFrames();
        Assert.Single(OpenPopups);
    }

    [Fact]
    public void A_player_s_name_in_a_popup_is_never_markup()
    {
        var model = new GenericPopupViewModelConstructed(new ViewManager());
        GenericPopupBuilder.Create().WithContext(model).WithHeader("Hello {0}", ["<b>Tom"]).WithBody("Block {0}?", ["<b>Tom"]);

        var name = RichText.Escape("<b>Tom");
        Assert.Equal(($"Hello {name}", $"Block {name}?"), (model.Header, model.Body1));
    }

    private static void Click(string button)
    {
        // Single throws unless exactly one popup is open.
        OpenPopups.Single().Transform.Children.Single(child => child.Name == button).SceneObject.Get<Engine.UI.Button>()!.Clicked.Invoke();
        Script.RunFrames();
    }

    private void Show(PersistentState persistent)
    {
        Script.Finish(GenericPopupBuilder.Create()
            .WithHeader("header")
            .WithAcceptButton("accept", _ => answers.Add("yes"))
            .WithDeclineButton("decline", _ => answers.Add("no"), closeOnClick: false)
            .Build().Open("Front", persistent, CancellationToken.None));
        Script.RunFrames();
    }
}
