/*
 * Covers where tooltips are placed and what the filtered-words tooltip and its follow-up popup
 * say. The placement tests call the positioner directly on bare rectangles. The other two register
 * a small template, put a user session into the shared data models, run an event handler and then
 * read the view model of the view found in the scene. The session has to be there before the
 * handler runs.
 */
using System.Numerics;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class TooltipTests : ScreenFixture
{
    /// <summary>
    /// Offsets are measured from the element's pivot, with an element of 100 by 40 and a gap of 5.
    /// Left with pivot (1, 0.5) gives -100 - 5 = -105, and Left with pivot (0.5, 1) gives -50 - 5 =
    /// -55 and half the height down, -20. Two pairs, Left with (0, 1) and Up with the middle,
    /// expect no offset and no gap.
    /// </summary>
    [Theory]
    [InlineData(Direction.Left, 1f, 0.5f, -105f, 0f)]
    [InlineData(Direction.Left, 0.5f, 1f, -55f, -20f)]
    [InlineData(Direction.Left, 0f, 1f, 0f, 0f)]
    [InlineData(Direction.Right, 0.5f, 0.5f, 55f, 0f)]
    [InlineData(Direction.Center, 0f, 0.5f, 50f, 0f)]
    [InlineData(Direction.Up, 0.5f, 0f, 0f, 45f)]
    [InlineData(Direction.Up, 0.5f, 0.5f, 0f, 0f)]
    public void A_tooltip_stands_beside_its_element(Direction direction, float pivotX, float pivotY, float x, float y)
    {
        var layer = Managers.UIManager.GetLayer("Front")!;
        var origin = (RectTransform)new SceneObject("origin", layer, rect: true).Transform;
        origin.Pivot = new Vector2(pivotX, pivotY);
        origin.SizeDelta = new Vector2(100f, 40f);
        origin.AnchoredPosition = new Vector2(7f, 9f);
        var tooltip = (RectTransform)new SceneObject("tooltip", layer, rect: true).Transform;

        ToolTipPositioner.PositionView(tooltip, tooltip, origin, direction, 5);

        Assert.Equal(new Vector3(7f + x, 9f + y, 0f), tooltip.LocalPosition, (a, b) => (a - b).Length() < 0.01f);
    }

    /// <summary>
    /// The visible area reaches from -500 to 500 and the tooltip is 400 by 100. In the first row it
    /// is pushed left until its middle is at 500 - 200 = 300, where it would cover the element, so
    /// it goes above: 20 + 50 = 70. In the second row there is no room above, so it goes below: 480
    /// - 70 = 410. In the last row it fits beside the element, 50 + 5 + 200 = 255, and is just
    /// lowered to 500 - 50 = 450.
    /// </summary>
    [Theory]
    [InlineData(Direction.Right, 420f, 0f, 300f, 70f)]
    [InlineData(Direction.Right, 420f, 480f, 300f, 410f)]
    [InlineData(Direction.Left, -420f, 0f, -300f, 70f)]
    [InlineData(Direction.Right, 0f, 480f, 255f, 450f)]
    public void A_tooltip_near_the_edge_stays_on_the_screen_and_beside_its_element(Direction direction, float originX, float originY, float x, float y)
    {
        App.Screen.Resize(1000, 1000);
        var layer = Managers.UIManager.GetLayer("Front")!;
        // The layer needs its size for the new screen before anything is placed against its edges.
        App.Layout.ForceAll();
        var origin = (RectTransform)new SceneObject("origin", layer, rect: true).Transform;
        (origin.SizeDelta, origin.AnchoredPosition) = (new Vector2(100f, 40f), new Vector2(originX, originY));
        var tooltip = (RectTransform)new SceneObject("tooltip", layer, rect: true).Transform;
        tooltip.SizeDelta = new Vector2(400f, 100f);

        ToolTipPositioner.PositionView(tooltip, tooltip, origin, direction, 5);

        // Compares the middle of the tooltip's area, not its pivot, so the result doesn't depend
        // on which pivot the positioner leaves behind.
        var middle = tooltip.LocalToWorldPoint(new Vector3(tooltip.Area.Center, 0f));
        Assert.Equal(new Vector3(x, y, 0f), layer.WorldToLocalPoint(middle), (a, b) => (a - b).Length() < 0.1f);
    }

    /// <summary>
    /// The session's profile is "me". The header depends first on whether the author is that
    /// player, then on the risk level: 4 counts as unknown words, 5 as not allowed. The link is
    /// offered for one's own unknown words alone.
    /// </summary>
    [Theory]
    [InlineData("me", 4, "ZEP_WORDS_UNKNOWN", true)]
    [InlineData("me", 5, "ZEP_WORDS_NOT_ALLOWED", false)]
    [InlineData("you", 4, "ZEP_USER_WROTE_UNKNOWN_WORDS{0}", false)]
    public void Players_learn_which_words_were_hidden_and_may_ask_why(string author, int riskLevel, string header, bool mayAsk)
    {
        AddTemplate("zep_tooltip_filtered_words", """
            {
              "name": "Tooltip", "rect": "center 100",
              "components": [{ "type": "TextGraphic", "id": "text" }, { "type": "TemplateLocalize", "id": "header", "fields": { "text": "#text" } },
                { "type": "FilteredWordsTooltipView", "fields": { "header": "#header", "linkButton": "#link" } }],
              "children": [{ "name": "Link", "id": "link", "rect": "stretch", "components": ["Button"] }]
            }
            """);
        DataModels.Instance.Add(new UserSession { Profile = new Profile("me") });
        // The second part has an empty match, which must leave no trace in the list of words.
        var info = new FilteringInfo { FilteredParts = [new FilteredParts { Match = "flumbel" }, new FilteredParts { Match = "" }], HighestRiskLevel = riskLevel };
        var message = Managers.UIManager.GetLayer("Front")!;
        var asked = 0;
        EventBus.Instance.BindToEvent<FilteredWordsTooltipReadMoreEvent>(_ => asked++);

        new FilteredWordsTooltipOpenEventHandler(new ViewManager(), EventBus.Instance).Execute(new FilteredWordsTooltipOpenEvent(Direction.Right, message, info, new Profile(author)));
        Script.RunFrames(2);

        var view = App.Scenes.Find<FilteredWordsTooltipView>()!;
        Assert.Equal("flumbel", view.ViewModel!.Words);
        Assert.Equal(header, view.SceneObject.Get<Zephra.Assets.TemplateLocalize>()!.Key);
        var link = view.Transform.Children[0].SceneObject;
        Assert.Equal(mayAsk, link.ActiveSelf);
        // Invoking the click directly works on a hidden link too, so the wiring to the event is
        // checked in every row.
        link.Get<Engine.UI.Button>()!.Clicked.Invoke();
        Assert.Equal(1, asked);
    }

    /// <summary>
    /// The child-protection text needs both the Coppa scheme and an underage player. If either is
    /// missing, the trust-level text appears together with a second paragraph.
    /// </summary>
    [Theory]
    [InlineData(LegalScheme.Coppa, true, "ZEP_UNKNOWN_WORDS_COPPA_TEXT{0}", null)]
    [InlineData(LegalScheme.Coppa, false, "ZEP_UNKNOWN_WORDS_UNTRUSTED_TEXT", "ZEP_REACH_LEVEL_OR_VIP{0}")]
    [InlineData(LegalScheme.GDPR, true, "ZEP_UNKNOWN_WORDS_UNTRUSTED_TEXT", "ZEP_REACH_LEVEL_OR_VIP{0}")]
    public void The_rules_for_unknown_words_depend_on_law_and_age(LegalScheme scheme, bool isUnderage, string body, string? more)
    {
        AddTemplate("zep_generic_safety_popup", """{ "name": "Popup", "rect": "center 100", "components": ["GenericSafetyPopupView"] }""");
        DataModels.Instance.Add(new UserSession());
        var law = new KnownPrivacy { State = { LegalState = { IsUnderage = isUnderage, Policy = { Scheme = scheme, MinAge = 13 } } } };

        Script.Finish(new FilteredWordsTooltipReadMoreEventHandler(new Trust(), new ViewManager(), new PrivacyController(law)).ExecuteWithPrivacyController(default));

        var model = App.Scenes.Find<GenericSafetyPopupView>()!.ViewModel!;
        Assert.Equal((body, more), (model.Body1, model.Body2));
    }

    private sealed class Trust : IPermissionsService
    {
        public Task<int> GetTrustLevel(CancellationToken ct) => Task.FromResult(5);
    }
}
