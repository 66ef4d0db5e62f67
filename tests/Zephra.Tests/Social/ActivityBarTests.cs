/*
 * Checks which friends, news and invitations an ActivityBarController puts on its view, and in
 * what order. The controller gets a profile loader that waits for profilesCome, so a test can
 * queue several calls first and then release all profiles with LetProfilesCome. Strip stands in
 * for the view and keeps the items in a list whose index 0 is the front. Time moves only when a
 * test steps the loop, which is how invitations grow old.
 */
using Zephra.Net;
using Zephra.Rooms;
using Zephra.Social;
using Zephra.Tests.Net;

namespace Zephra.Tests.Social;

public sealed class ActivityBarTests : IDisposable
{
    private readonly Runtime runtime = new();
    /// <summary>
    /// With this option SetResult returns before the waiting loads go on. The last test needs that
    /// gap to end the program between the two.
    /// </summary>
    private readonly TaskCompletionSource profilesCome = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly Strip strip = new();
    private readonly ActivityBarController bar;

    public ActivityBarTests()
    {
        // All loads wait for the same source, and once it is completed later loads no longer wait.
        bar = new ActivityBarController(async (id, _) =>
        {
            await profilesCome.Task;
            return new Profile(id);
        });
        bar.SetView(strip);
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void News_that_wait_for_profiles_keep_their_order_and_who_has_left_meanwhile_stays_away()
    {
        // Both payloads belong to anna, so they compete for a single item.
        var (older, newer) = (new ActivityBarMessagePayload("anna", "one"), new ActivityBarMessagePayload("anna", "two"));
        bar.ViewReady();
        bar.ShowFriend("carl");
        bar.ShowActivity(older);
        bar.ShowFriend("bert");
        bar.ShowActivity(newer);
        // The profile of carl is still loading here, and its arrival must not bring him back.
        bar.RemoveFriend("carl");

        LetProfilesCome();
        // The newer payload has replaced this one, so clearing the older must leave the item as it
        // is.
        bar.ClearActivity(older);

        // The second news of anna came after bert was added and moves her to the front.
        Assert.Equal(["anna", "bert"], strip.Items.Select(item => item.Profile.Id));
        Assert.Same(newer, strip.Items[0].Payload);
    }

    [Fact]
    public void Friends_wait_for_the_view_and_a_hidden_bar_drops_what_they_do()
    {
        bar.ShowFriend("anna");
        LetProfilesCome();
        Assert.Empty(strip.Items);

        bar.ViewReady();
        strip.Hide(withTransition: false);
        // The bar is hidden, so this news is lost, while anna herself stays in the strip.
        bar.ShowActivity(new ActivityBarMessagePayload("anna", "hi"));
        LetProfilesCome();

        Assert.False(Assert.Single(strip.Items).HasActivity);
    }

    [Fact]
    public void An_open_invitation_stands_behind_all_news_until_it_is_answered_or_too_old()
    {
        bar.ViewReady();
        strip.Hide(withTransition: false);
        // Unlike other news, an invitation is kept when it arrives at a hidden bar. It is then
        // open without counting as news.
        bar.ShowActivity(Invitation("plaza"));
        LetProfilesCome();
        strip.Show(withTransition: false);
        var anna = Assert.Single(strip.Items);
        Assert.Equal((false, "plaza"), (anna.HasNews, anna.Invitation?.RoomId));

        var message = new ActivityBarMessagePayload("anna", "hi");
        bar.ShowActivity(message);
        LetProfilesCome();
        // The message covers the invitation. Once it is cleared the invitation is the payload
        // again, and it can still be moved to another room.
        Assert.Same(message, anna.Payload);
        bar.ClearActivity(message);
        bar.MoveInvitation(Invitation("beach"));
        Assert.Equal("beach", ((ActivityBarRoomInviteReceivedPayload)anna.Payload!).RoomId);

        // After 601 seconds and one short frame the invitation has run out. Moving it to the
        // forest afterwards must not open it again.
        runtime.Loop.Step(601);
        runtime.Loop.Step(0.02);
        Assert.False(anna.HasActivity);
        bar.MoveInvitation(Invitation("forest"));
        Assert.False(anna.HasActivity);
    }

    [Fact]
    public void An_invitation_is_open_before_the_profile_of_the_friend_has_loaded()
    {
        bar.ViewReady();
        bar.ShowActivity(Invitation("plaza"));
        // The move comes while the profile is loading, so the invitation has to be known to the
        // bar before there is an item to show it.
        bar.MoveInvitation(Invitation("beach"));
        LetProfilesCome();

        Assert.Equal("beach", Assert.Single(strip.Items).Invitation?.RoomId);
    }

    [Fact]
    public void An_invitation_ends_when_two_have_met_and_not_when_they_cross_paths()
    {
        Managers.GameStateManager = new GameStateManager();
        var room = MultiplayerConnections.Instance.Create<OpenRoom>("room");
        bar.ViewReady();
        bar.ShowActivity(Invitation("plaza"));
        LetProfilesCome();
        var anna = Assert.Single(strip.Items);

        // The server lets him in before his room has loaded.
        Assert.True(IsOpenAfter(12, isTogether: true));
        Managers.GameStateManager.InviteEnabled = true;

        // Time together counts only without a break. Six seconds are too few, two seconds apart
        // start the count anew, and the next six are again too few. Six more make twelve in a row,
        // which ends the invitation.
        Assert.True(IsOpenAfter(6, isTogether: true));
        Assert.True(IsOpenAfter(2, isTogether: false));
        Assert.True(IsOpenAfter(6, isTogether: true));
        Assert.False(IsOpenAfter(6, isTogether: true));

        bool IsOpenAfter(int seconds, bool isTogether)
        {
            room.Others.Clear();
            if (isTogether)
                room.Others.Add("anna");
            // Steps of one second let the bar look at the room repeatedly, as it would while
            // playing, instead of once after a long jump.
            for (var second = 0; second < seconds; second++)
                runtime.Loop.Step(1);
            return anna.Invitation is not null;
        }
    }

    [Fact]
    public void A_profile_that_arrives_while_the_program_ends_does_not_reach_the_view()
    {
        bar.ViewReady();
        bar.ShowFriend("anna");
        profilesCome.SetResult();

        // No frame has run since the profile was released, so its continuation is still
        // outstanding when the runtime goes.
        runtime.Dispose();

        Assert.Empty(strip.Items);
    }

    private static ActivityBarRoomInviteReceivedPayload Invitation(string room) => new("anna", room, room, "chatroom", new MatchMakerChatRoomParameters());

    private void LetProfilesCome()
    {
        // TrySetResult allows several calls in one test, where SetResult would throw at the
        // second. The ten frames give the waiting loads time to reach the strip.
        profilesCome.TrySetResult();
        for (var frame = 0; frame < 10; frame++)
            runtime.Loop.Step(0.02);
    }

    private sealed class Strip : IActivityBarView
    {
        public List<ActivityBarItemModel> Items { get; } = [];

        public bool Visible { get; private set; } = true;

        public bool HasItem(ActivityBarItemModel model) => Items.Contains(model);

        /// <summary>
        /// Completes at once, so the controller never has to wait for a transition.
        /// </summary>
        public Task AddItem(ActivityBarItemModel model, CancellationToken token)
        {
            Items.Add(model);
            return Task.CompletedTask;
        }

        public void MoveRendererToFront(ActivityBarItemModel model)
        {
            Items.Remove(model);
            Items.Insert(0, model);
        }

        public bool RemoveItem(ActivityBarItemModel model) => Items.Remove(model);

        public void Show(bool withTransition) => Visible = true;

        public void Hide(bool withTransition) => Visible = false;

        public void Close() => Items.Clear();

        /// <summary>
        /// A call to this or the next method fails the test, since nothing here should open a menu
        /// or resize the bar.
        /// </summary>
        public void OpenSubMenu(ActivityBarItemModel model, bool inviteEnabled) => throw new NotSupportedException();

        public void ProcessViewportSize() => throw new NotSupportedException();
    }
}
