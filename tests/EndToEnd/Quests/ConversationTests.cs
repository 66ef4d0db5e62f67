/*
 * Opens conversations in an offline client and checks what the player sees and which events the
 * flows receive. The constructor starts the framework, installs a recording log and writes each
 * flow event into a list, which the tests compare as a whole to catch wrong order and repeats
 * alike. Opening, closing and fading take frames, so the tests call Step between an action and its
 * check, except where the state before the next frame is what matters.
 */
using EndToEnd.Content;
using Engine;
using Engine.Testing;
using Engine.UI;
using Gallery.Offline;
using Vyx2.Hud;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Zephra.Core;
using Zephra.Shops;
using Zephra.Tests;
using Zephra.UI;

namespace EndToEnd.Quests;

/// <summary>What the host says reaches the player, and his answers reach the flows, in their order and once.</summary>
public sealed class ConversationTests : IDisposable
{
    private readonly Runtime runtime = Repository.StartRuntime();
    private readonly List<string> told = [];
    private readonly RecordingLog log;

    public ConversationTests()
    {
        OfflineFramework.Start();
        log = RecordingLog.Install();
        ServiceLocator.GetInstance<IInjector>().Register<ILevelGatingController>(new LevelGatingController());
        // Writes name and value as one line, so that a plain list of strings shows order, number
        // and content of the events.
        FlowEvents.Raised += (name, value) => told.Add($"{name} {value}");
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void An_answer_closes_the_conversation_before_the_flows_hear_it()
    {
        var offer = ConversationPopup.ShowConversation("tour_offer");
        Step();
        // Asking again for a conversation that is open gives the open one and raises no second
        // event.
        Assert.Same(offer, ConversationPopup.ShowConversation("tour_offer"));

        var bubble = offer.RootUi!.SceneObject.Get<UILoadable>()!;
        App.Events.Submit(bubble.GetComponentByName<ButtonUI>("Answer that leads on")!.SceneObject);
        // The answer has already begun to close the conversation; this second close must not add
        // another closing event to the list below.
        offer.Close();
        Step();

        // The result comes after the closing. Its third part is empty, and a tuple prints an empty
        // part as nothing after the comma.
        Assert.Equal(["ConversationOpened tour_offer", "ConversationClosed tour_offer", "ConversationResult (tour_offer, AcceptQuest, )"], told);
        Assert.Empty(log.Errors);
        Assert.Empty(log.Exceptions);
    }

    [Fact]
    public void A_new_conversation_takes_the_place_of_the_last_one()
    {
        var (closed, offer) = (0, ConversationPopup.ShowConversation("tour_offer"));
        offer.OnClosed += () => closed++;
        Step();
        // Opens the next conversation on the same popup without closing it first; the closing of
        // the old one has to come from this call.
        offer.OpenConversation("tour_farewell");
        Step();

        Assert.Equal(1, closed);
        Assert.Equal(["ConversationOpened tour_offer", "ConversationClosed tour_offer", "ConversationOpened tour_farewell"], told);
        // Counts only the screens of the layer that hold a loaded bubble, so a leftover of the
        // first conversation would make two.
        Assert.Single(Managers.UIManager.GetLayer("Front")!.Children, screen => screen.SceneObject.Get<UILoadable>() is not null);
    }

    [Fact]
    public void Whoever_opens_a_conversation_hears_of_its_first_page_even_if_it_is_there_at_once()
    {
        var (pages, offer) = (0, ConversationPopup.ShowConversation("tour_offer"));
        Assert.False(offer.IsLoading);
        // The page is already loaded when the handler is added, so it can only count one if the
        // event is held back until a later frame.
        offer.OnLoaded += _ => pages++;
        Step();

        Assert.Equal(1, pages);
    }

    [Fact]
    public void An_answer_that_a_page_hides_stays_hidden_while_the_conversation_fades_out()
    {
        var back = ConversationPopup.ShowConversation("tour_farewell");
        Step();
        var answer = back.RootUi!.SceneObject.Get<UILoadable>()!.GetComponentByName<ButtonUI>("Answer that ends")!;
        // No frame runs between closing and the check, so the bubble is still there and about to
        // fade.
        back.Close();

        Assert.False(answer.SceneObject.ActiveSelf);
    }

    [Fact]
    public void The_shields_of_the_tour_leave_the_shop_open_that_takes_the_place_of_another()
    {
        // An empty spot that stays while the shops in it change. The holes are punched for it and
        // not for a shop.
        var place = (RectTransform)new SceneObject("Shops", Managers.UIManager.GetLayer("Back"), rect: true).Transform;
        var (bought, forSale) = (OpenShop(), OpenShop());
        forSale.RectTransform.SetParent(place, keepWorldPlacement: false);
        new ViewManager().OpenTemplateAsync<MultiShieldsController>("MultiShields", "Back", default).Detach("The shields did not open");
        Step();
        Assert.True(IsShielded());

        // There are two shields, and either alone would still catch the pointer, so each needs the
        // hole.
        App.Scenes.Find<MultiShieldsController>()!.MainShield.PunchHoles([place]);
        App.Scenes.Find<MultiShieldsController>()!.ActivityBarShield.PunchHoles([place]);
        Step();
        Assert.False(IsShielded());

        // Sent far outside the screen before it changes its parent. As the world placement is not
        // kept, it also lies far away below the new parent and cannot cover the spot.
        forSale.RectTransform.AnchoredPosition = new(0f, 99999f);
        forSale.RectTransform.SetParent(Managers.UIManager.GetLayer("Back"), keepWorldPlacement: false);
        bought.RectTransform.SetParent(place, keepWorldPlacement: false);
        Step();

        Assert.False(IsShielded());

        // Casts a ray at the middle of the spot and looks for a shield among the parents of
        // whatever is hit.
        bool IsShielded() => App.Events.RayCastAll(ScriptedPointer.PlaceOf(place.SceneObject)).Exists(hit => hit.Object.GetInParents<ShieldController>() is not null);

        static ShopController OpenShop() => Managers.UIManager.OpenByResourceId<ShopController>("", "shop_clean_base_ui", "Back");
    }

    [Fact]
    public void One_that_is_not_there_ends_at_once_and_the_next_one_opens()
    {
        // There is no conversation of this name. It must report its closing without ever having
        // opened, log the exception, and not block the one after it.
        ConversationPopup.ShowConversation("nowhere");
        Step();
        ConversationPopup.ShowConversation("tour_offer");
        Step();

        Assert.NotEmpty(log.Exceptions);
        Assert.Equal(["ConversationClosed nowhere", "ConversationOpened tour_offer"], told);
    }

    [Fact]
    public void A_speaker_of_the_season_who_comes_back_to_his_side_is_seen_again()
    {
        var views = new ViewManager();
        views.OpenTemplateAsync<ConversationMainView>("conersation_base_layout", "Back", default).Detach("The talk did not open");
        Step();
        var frame = App.Scenes.Find<ConversationMainView>()!;
        // Left, right, left: the first speaker leaves and returns, which needs three pages. Each
        // page leads to the next index, so accepting twice goes from page 0 through 1 to 2.
        ConversationViewLayout[] sides = [ConversationViewLayout.LeftAvatar, ConversationViewLayout.RightAvatar, ConversationViewLayout.LeftAvatar];
        var pages = sides.Select((side, index) => new ConversationModel
        {
            PageId = index, Type = ConversationViewType.Shop, ViewTemplateName = "conversation_page_shop", Layout = side, Avatar = "speaker_proud", AcceptedPage = index + 1,
        }).ToList();
        var talk = new ConversationViewModel(views, null!, EventBus.Instance).WithContext(new SeasonalEventModel { ConversationModel = pages }, new Vyx2.Quests.Seasons.Quest("talk"), frame.GetConversationContainer());
        frame.ViewModel = talk;
        Step();
        talk.AcceptCommand.Execute();
        Step();
        // Shows that the left speaker really was away; otherwise the last check could pass without
        // his having moved.
        Assert.True(IsIn("Left speaker", "Away") && IsIn("Right speaker", "There"));

        talk.AcceptCommand.Execute();
        Step();

        Assert.True(IsIn("Left speaker", "There") && IsIn("Right speaker", "Away"));
        Assert.Empty(log.Errors);
        Assert.Empty(log.Exceptions);

        // Single also fails when two animators bear the speaker's name, as would happen if an old
        // page were left behind.
        static bool IsIn(string speaker, string state) => App.Scenes.FindAll<Engine.Animation.Animator>().Single(animator => animator.Name == speaker).GetState().IsName(state);
    }

    [Theory]
    [InlineData("en_us")]
    [InlineData("de_de")]
    [InlineData("da_dk")]
    public void Every_page_has_room_for_its_words(string language)
    {
        Managers.LocalizationManager.LoadLanguage(language);
        var flaws = new List<string>();
        // One wide and one tall screen, since words that fit the one may not fit the other.
        foreach (var (width, height) in ((int, int)[])[(1280, 720), (540, 960)])
        {
            App.Screen.Resize(width, height);
            foreach (var id in Repository.ContentFiles("config/Quests/conversations", ".json").Select(file => Path.GetFileNameWithoutExtension(file)))
            {
                var conversation = ConversationPopup.ShowConversation(id);
                foreach (var page in App.Resources.Load<ConversationConfig>("config/conversations/" + id).Pages)
                {
                    conversation.ShowPageById(page.Id);
                    Step();
                    // Gathers the flaws of all pages before failing, each with conversation, page
                    // and screen size, so one run shows everything that is too long in a language.
                    flaws.AddRange(Eye.Flaws().Select(flaw => $"{id}, page {page.Id}, at {width} x {height}: {flaw}"));
                }

                // Closed and given time to go, so that its bubble is not examined along with the
                // next conversation.
                conversation.Close();
                Step();
            }
        }

        Assert.None(flaws);
    }

    private void Step()
    {
        // Twenty frames of 0.1 make two seconds of game time, enough for the openings and fades
        // that the tests wait for.
        for (var frame = 0; frame < 20; frame++)
            runtime.Loop.Step(0.1);
    }
}
