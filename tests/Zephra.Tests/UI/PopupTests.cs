/*
 * Checks popups and other closable views from opening to closing, using layouts that the tests
 * register in memory. The constructor stores one layout under two keys, so the theories run the
 * same assertions on the generic and on the safety view. Open creates a popup and gives it its
 * model, and Find reaches the parts of the result by name. Script moves frames and time on by
 * hand, so a test has to run frames after a click before it looks at the outcome.
 */
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class PopupTests : ScreenFixture
{
    public PopupTests()
    {
        // Only the view type differs between the two layouts, so a difference between the safety
        // and the generic cases comes from the view's own code and not from the layout.
        foreach (var (key, view) in new[] { ("zep_generic_flex_popup", "GenericFlexPopupView"), ("zep_generic_safety_popup", "GenericSafetyPopupView") })
        {
            // With two dollar signs only the doubled braces around view are filled in, and the
            // single braces of the JSON stay as they are. The "#" references point to the ids of
            // the children below, and "#accept/Text" goes on from an id to a child by its name.
            AddTemplate(key, $$"""
                {
                  "name": "Popup", "rect": "center 100",
                  "components": ["OverlaySettings", { "type": "{{view}}", "fields": {
                    "headerText": "#header", "buttonContainer": "#buttons", "acceptButton": "#accept", "acceptButtonText": "#accept/Text", "declineButton": "#decline" } }],
                  "children": [
                    { "name": "Header", "id": "header", "rect": "stretch", "components": ["TextGraphic"] },
                    { "name": "Buttons", "id": "buttons", "rect": "stretch", "children": [
                      { "name": "Accept", "id": "accept", "rect": "stretch", "components": ["Button"], "children": [{ "name": "Text", "rect": "stretch", "components": ["TextGraphic"] }] },
                      { "name": "Decline", "id": "decline", "rect": "stretch", "components": ["Button"] }
                    ] }
                  ]
                }
                """);
        }
    }

    /// <summary>
    /// An empty label and a missing one are different cases. The safety popup hides the accept
    /// button and the whole button row for both. The generic popup still shows the button for an
    /// empty label and hides it only for null, and its row stays on either way.
    /// </summary>
    [Theory]
    [InlineData(true, "Yes", true, true)]
    [InlineData(true, "", false, false)]
    [InlineData(true, null, false, false)]
    [InlineData(false, "Yes", true, true)]
    [InlineData(false, "", true, true)]
    [InlineData(false, null, false, true)]
    public void A_popup_shows_the_buttons_that_have_labels(bool isSafety, string? accept, bool showsAccept, bool showsButtons)
    {
        var popup = Open(isSafety, new Question { Header = "Really?", Accept = accept });

        Assert.Equal("Really?", Find(popup, "Header").Get<TextGraphic>()!.Text);
        // The middle value is false in each case because no question here sets a label for
        // declining. ActiveSelf is the object's own switch, so the last case can tell a row that
        // is on from the two buttons inside it that are off.
        Assert.Equal(
            (showsAccept, false, showsButtons),
            (Find(popup, "Buttons/Accept").ActiveSelf, Find(popup, "Buttons/Decline").ActiveSelf, Find(popup, "Buttons").ActiveSelf));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_a_popup_does_is_up_to_its_model(bool isSafety)
    {
        var model = new Question { Accept = "Yes" };
        var popup = Open(isSafety, model);

        // The click goes straight to the button's event. What follows is decided by
        // Question.AcceptAction, which counts the answer and then closes the popup.
        Find(popup, "Buttons/Accept").Get<Button>()!.Clicked.Invoke();
        Script.RunFrames();

        Assert.Equal(1, model.Answers);
        Assert.False(popup.IsAlive());
    }

    [Fact]
    public void The_last_resort_popup_answers_once_and_goes()
    {
        // The settings form a chain: the game config names the UI config, which names the
        // template. It has to be loaded into GameConfig.Instance before the popup is opened.
        WriteContent("config/Other.json", """{ "type": "GameConfig", "fields": { "uiConfig": "config/UIConfig" } }""");
        WriteContent("config/UIConfig.json", """{ "type": "UIConfig", "fields": { "FallbackPopupTemplate": "templates/last" } }""");
        WriteContent("templates/last.json", """
            { "name": "Last", "rect": "stretch", "components": [{ "type": "Button", "id": "ok" }, { "type": "FallbackPopup", "fields": { "confirmButton": "#ok" } }] }
            """);
        GameConfig.Instance = App.Resources.Load<GameConfig>("config/Other");
        var answers = new List<GenericPopupResponse>();

        FallbackPopup.OpenWith("Oh no", "It broke.", "OK", answers.Add, showCancel: false, "");
        var popup = App.Scenes.Find<FallbackPopup>()!;
        popup.ConfirmButton!.Clicked.Invoke();
        Script.RunFrames();

        // The callback adds to a list, so a second answer would show up here as a second entry.
        Assert.Equal([GenericPopupResponse.Confirm], answers);
        Assert.False(popup.IsAlive());
    }

    [Fact]
    public void A_notification_says_its_message_and_leaves_by_itself_or_at_a_click()
    {
        Write("generic_notification_popup", """
            { "id": "note", "children": [{ "type": "text", "instance-id": "814d5693-4d87-44bd-9373-210f29515af5" }] }
            """);

        // The three differ in one respect each: a limit of 3 seconds, no limit but a click that
        // closes, and the same 3 seconds with a longer text.
        var timed = GenericNotificationPopup.Open("Hello {0}", ["Anna"], 3f, closeOnClickOutside: false)!;
        var staying = GenericNotificationPopup.Open("Hello", null, 0f, closeOnClickOutside: true)!;
        var slowlyRead = GenericNotificationPopup.Open("Hello to everybody in town", null, 3f, closeOnClickOutside: false)!;
        Assert.Equal("Hello Anna", timed.GetComponentById<TextUI>("814d5693-4d87-44bd-9373-210f29515af5")!.Text.Text);
        Script.RunSeconds(2.9);
        Assert.True(timed.IsAlive());
        // The clock now stands at 3.1 seconds. The short message is gone, while the long one with
        // the same 3 seconds is still there and goes only by 4.1 seconds.
        Script.RunSeconds(0.2);
        Assert.Equal((false, true, true), (timed.IsAlive(), staying.IsAlive(), slowlyRead.IsAlive()));
        Script.RunSeconds(1);
        Assert.Equal((true, false), (staying.IsAlive(), slowlyRead.IsAlive()));

        Script.Pointer.ClickAt(App.Screen.Size / 2f);
        Script.RunFrames(2);
        Assert.False(staying.IsAlive());
    }

    [Fact]
    public void A_press_beside_a_view_closes_it_and_one_on_it_does_not()
    {
        AddTemplate("bubble", """{ "name": "Bubble", "rect": "center 200", "components": ["SimpleView", "ClickOutsideViewCloser"] }""");
        var bubble = Script.Finish(new ViewManager().OpenTemplateAsync<SimpleView>("bubble", "Front", default))!;
        Script.RunFrames(2);

        // The bubble is 200 wide around the centre, so this click lands on it and must leave it
        // open.
        Script.Pointer.ClickAt(App.Screen.Size / 2f);
        Script.RunFrames(2);
        Assert.True(bubble.IsAlive());

        // A press without a release is enough to close the view. The point lies one unit from the
        // corner of the screen, well away from the bubble.
        Script.Pointer.PressAt(System.Numerics.Vector2.One);
        Script.RunFrames(2);
        Assert.False(bubble.IsAlive());
    }

    /// <summary>
    /// Takes one step down for each part of the path. Single throws if a name is missing or occurs
    /// twice among the children, so a wrong path fails here and not in a later assertion.
    /// </summary>
    private static SceneObject Find(View view, string path) =>
        path.Split('/').Aggregate(view.SceneObject, (at, name) => at.Transform.Children.Single(child => child.Name == name).SceneObject);

    private static View Open(bool isSafety, GenericPopupViewModel model)
    {
        var views = new ViewManager();
        GenericPopupView popup = isSafety
            ? Script.Finish(views.OpenSafetyPopupAsync("Front", persistent: false, default))!
            : Script.Finish(views.OpenGenericPopupAsync("Front", persistent: false, default))!;
        // The model comes after the view is open, so frames have to run before the labels and
        // buttons can be checked.
        popup.ViewModel = model;
        Script.RunFrames();
        return popup;
    }

    private sealed class Question : GenericPopupViewModel
    {
        /// <summary>
        /// A count and not a flag, so that a click that is handled twice fails the test.
        /// </summary>
        public int Answers { get; private set; }

        public override void AcceptAction()
        {
            Answers++;
            Close();
        }
    }
}
