/*
 * Drives the settings, the screen for codes and the popup of safety rules in the fully started
 * program, against a local backend. The constructor starts the program, fills in a session by hand
 * and then installs the test object itself as the factory for web requests. From then on
 * GetWrapper sorts each request by its URL to one of two fakes or to the factory that was there
 * before. A test puts its reply in with Answer ahead of the click that needs it, and moves the
 * program on with Finish and Script.
 */
using Engine;
using Engine.UI;
using Vyx2;
using Vyx2.Account;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Tests;
using Zephra.Tests.Net;
using Zephra.UI;

namespace EndToEnd.Account;

/// <summary>The settings of the whole program, with a service for codes that says what a test wants.</summary>
public sealed class SettingsTests : IDisposable, IEngineWebRequestWrapperFactory
{
    /// <summary>
    /// Screens and their parts are found by these ids and not by name, so they have to match the
    /// layouts that the backend delivers.
    /// </summary>
    private const string OptionsId = "3d437f43-0907-4357-9bf9-bd25ba938e53";
    private const string RedeemScreenId = "3a2c4b5f-a72a-4835-9730-f69464bd6ede";

    private readonly OwnBackend backend = new();
    private readonly Runtime runtime = new(new RuntimeOptions { Time = TimeProvider.System }.WithGameNames());
    private readonly FakeServers codes = new();

    /// <summary>The tour asks for its quests. The backend would refuse the token, and end the session.</summary>
    private readonly FakeServers silent = new();

    /// <summary>
    /// The factory in use before this object took its place. GetWrapper hands on to it whatever it
    /// doesn't fake.
    /// </summary>
    private readonly IEngineWebRequestWrapperFactory others;

    public SettingsTests()
    {
        // The address has to stand before the first scene loads, because the program sends
        // requests while it starts.
        BackendAddress.Value = backend.Server.Address;
        App.Scenes.Load(GameConfig.Instance.BootstrapSceneName);
        Finish(App.Loop.Until(() => App.Lifecycle.IsReady));

        // The stage still asks for its clothes, and a later page would be refused for the token below.
        Finish(AvatarCreatorItemsManager.GetAvatarCreatorItems(default));

        // The notice that the tour gets no answer would take a click.
        EventBus.Instance.Unsubscribe<ServicesSilentEventHandler>();

        var session = DataModels.Get<UserSession>();
        // The backend never issued this token. The expiry at the end of time makes it count as
        // current, so nothing tries to renew it.
        session.Token = new TokenInfo { AccessToken = "token", ExpiresAt = DateTime.MaxValue };
        session.Profile = new Profile("me");
        new KnownPrivacy().Install();
        // The old factory is read before it is replaced. The other way round, others would be this
        // object, and GetWrapper would call itself without end.
        others = HttpRequest.RequestFactory;
        HttpRequest.RequestFactory = this;
    }

    private static InputFieldUI Field => Part<InputFieldUI>(RedeemScreenId, "4ae37493-c1b8-4b18-b17c-952aca7a49bf");

    private static ButtonUI RedeemButton => Part<ButtonUI>(RedeemScreenId, "21c54228-bc87-438a-8b38-f0c9e4c127f0");

    private static IReadOnlyList<SafetyPopup> Rules => App.Scenes.FindAll<SafetyPopup>();

    public void Dispose()
    {
        // The program stops first, while the server that its open requests talk to still runs.
        runtime.Dispose();
        backend.Dispose();
    }

    [Fact]
    public void The_settings_lead_to_the_codes_and_back()
    {
        OpenCodes();
        Assert.False(Managers.UIManager.IsInMap(OptionsId));

        Click(Part<ButtonUI>(RedeemScreenId, "a4f4f954-9bba-421d-9039-a4c0c4d13355"));
        WaitFor(OptionsId);
        Assert.False(Managers.UIManager.IsInMap(RedeemScreenId));
    }

    [Fact]
    public void A_used_code_can_be_replaced_by_another_which_asks_for_whom_its_clothes_are()
    {
        OpenCodes();
        // Eight characters leave the button disabled. The ninth, added below, lets the click
        // through.
        Field.SetText("12345678");
        Assert.False(RedeemButton.IsInteractable);
        Field.SetText("123456789");

        Answer("voucherHasItems", "false");
        // The text is pasted as it stands behind "success":, so it can bring a second member
        // along: { "success": false, "error": "alreadyRedeemed" }. The last space only keeps its
        // quote apart from the three that close the literal.
        Answer("redeem", """false, "error": "alreadyRedeemed" """);
        Click(RedeemButton);
        var problem = Part<ButtonUI>(RedeemScreenId, "03e9020b-688e-4ae9-b043-dc3bbed366bf");
        Assert.Equal("123456789", problem.GetText());
        Assert.True(Part<TextUI>(RedeemScreenId, "53a3da27-0b2b-40d7-b01d-32ab05a19744").Visible);

        Click(problem);
        // The click on the refused code swaps it for the field again, which comes back empty.
        Assert.Equal((true, "", false), (Field.Visible, Field.GetEnteredText(), problem.Visible));

        Field.SetText("CLOTHES-2026");
        Answer("voucherHasItems", "true");
        Click(RedeemButton);
        // A code with clothes asks for the gender before anything is redeemed, so the answer to
        // "redeem" is put in only once the popup is there.
        Finish(App.Loop.Until(() => App.Scenes.Find<SelectGenderPopup>() is not null));
        Script.RunSeconds(1);
        var genders = App.Scenes.Find<SelectGenderPopup>()!;
        genders.SetDefaultGender("Girl");
        Answer("redeem", "true");
        // Claim is a plain engine button below the popup, not a ButtonUI, so Click can't take it.
        Script.Pointer.Click(genders.Transform.Find("Claim")!.SceneObject.Get<Button>()!);
        Script.RunFrames(5);

        // The last request to the service for codes carries the choice. The comparison minds case:
        // "Girl" was chosen, "girl" has to be sent.
        Assert.Contains("girl", codes.Sent[^1].Body, StringComparison.Ordinal);
        Assert.False(Managers.UIManager.IsInMap(RedeemScreenId));
    }

    IEngineWebRequestWrapper IEngineWebRequestWrapperFactory.GetWrapper(HttpRequestData data) =>
        (data.Url.Contains("edgeredeemcodes", StringComparison.Ordinal) ? codes : data.Url.Contains("/quests/", StringComparison.Ordinal) ? silent : others).GetWrapper(data);

    [Fact]
    public void The_safety_rules_open_over_the_settings_and_each_request_shows_them_once()
    {
        EventBus.Instance.Publish(new GameOptionsOpenEvent());
        WaitFor(OptionsId);
        Click(Part<ButtonUI>(OptionsId, "e7279077-fb18-44ee-8388-12ad9c82f069"));
        Finish(App.Loop.Until(() => Rules.Any(rules => rules.IsLoaded())));
        var first = Rules.Single();

        // The second request brings a new popup. Waiting for one that isn't the first keeps the
        // old one from satisfying the condition, and the frames after it let the old one go before
        // Assert.Single counts.
        EventBus.Instance.Publish(new LockedProfileEvent(LockedProfileEventType.OPEN_SAFETY, logoutUser: true));
        Finish(App.Loop.Until(() => Rules.Any(rules => rules != first && rules.IsLoaded())));
        Script.RunFrames();
        Assert.Equal("Layer - Critical", Assert.Single(Rules).Transform.Parent!.Name);
        Assert.True(Managers.UIManager.IsInMap(OptionsId));
    }

    /// <summary>
    /// A screen or part that isn't there ends in a null reference or a null result, so call WaitFor
    /// for the screen first.
    /// </summary>
    private static T Part<T>(string screenId, string id)
        where T : UIBase => Managers.UIManager.GetFirstInstanceOf(screenId)!.GetComponentById<T>(id)!;

    private static void Click(ButtonUI button)
    {
        Script.Pointer.Click(button.Button);
        Script.RunFrames(5);
    }

    private static void OpenCodes()
    {
        // The event goes out twice on purpose: a second request while the first is still loading
        // must not open a second screen, which the count of 1 checks.
        EventBus.Instance.Publish(new GameOptionsOpenEvent());
        EventBus.Instance.Publish(new GameOptionsOpenEvent());
        WaitFor(OptionsId);
        Assert.True(Managers.UIManager.TryGetAllInstancesOf(OptionsId, out var open) && open.Count == 1);

        Click(Part<ButtonUI>(OptionsId, "64dad45c-3cd3-4b3c-9132-783f4ed7b07c"));
        WaitFor(RedeemScreenId);
    }

    /// <summary>The screen has come from the backend, and has finished its movement.</summary>
    private static void WaitFor(string screenId)
    {
        // While the screen doesn't exist the expression is null, which is not true, so the wait
        // goes on.
        Finish(App.Loop.Until(() => Managers.UIManager.GetFirstInstanceOf(screenId)?.IsLoaded() == true));
        Script.RunSeconds(1);
    }

    /// <summary>
    /// The success text is raw JSON and is not quoted. Answer("redeem", "true") gives { "data": {
    /// "redeem": { "success": true } } }.
    /// </summary>
    private void Answer(string operation, string success) =>
        codes.Answer(200, $$"""{ "data": { "{{operation}}": { "success": {{success}} } } }""");
}
