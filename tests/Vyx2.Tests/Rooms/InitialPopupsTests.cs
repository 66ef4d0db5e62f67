/*
 * Checks the sequence of popups that InitialPopupsProcess shows. Run makes a Popup for each name
 * and puts the process on a queue; a popup adds itself to the shared list when shown, and the next
 * one comes after Close. The name chooses the behaviour, so a case is a string of names and the
 * letters expected on screen.
 */
using Vyx2.Account;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Social;
using Zephra.Tests.Net;
using Zephra.UI;

namespace Vyx2.Tests.Rooms;

public sealed class InitialPopupsTests : FlowFixture, INotices
{
    private readonly List<Popup> shown = [];
    private int doneEvents;

    public InitialPopupsTests()
    {
        ServiceLocator.GetInstance<IInjector>().Register<INotices>(this);
        MyProfile.Instance.SetUserData(new VYX2ProfileAttributes(new ProfileAttributes { AvatarId = "avatar", AdditionalData = new() { ["WelcomeVersion"] = "1" } }));
        // Counts 1 for an event raised while IsDone is still false and 100 for one raised later,
        // so a total of 1 proves a single event that came before the change.
        InitialPopupsProcess.InitialPopupDoneEvent += (_, _) => doneEvents += InitialPopupsProcess.IsDone ? 100 : 1;
    }

    /// <summary>
    /// In the third case "empty" uses up a place though it never enters the list: a, empty, b and c
    /// make four, so d is left out. "down" is passed over, but the exception of "broken" ends the
    /// sequence before b.
    /// </summary>
    [Theory]
    [InlineData("a b c d e", "abcd")]
    [InlineData("a b c d e T f", "abcdT")]
    [InlineData("none down a empty b c d", "abc")]
    [InlineData("a broken b", "a")]
    public void At_most_four_popups_come_one_after_the_other_and_always_what_is_only_for_today(string handlers, string seen)
    {
        Run(handlers);

        for (var i = 0; i < seen.Length; i++)
        {
            Assert.Equal((i + 1, false), (shown.Count, InitialPopupsProcess.IsDone));
            shown[i].Close();
            RunFrames(2);
        }

        Assert.Equal((seen, 1, true), (string.Concat(shown.Select(popup => popup.Name)), doneEvents, InitialPopupsProcess.IsDone));
    }

    [Fact]
    public void A_logout_that_closes_a_popup_brings_no_other_and_no_end()
    {
        var queue = Run("a b");

        shown[0].Close();
        // No frame runs between Close and Dispose, so b must not come in the frames that follow.
        queue.Dispose();
        RunFrames(2);

        Assert.Equal((1, 0, false), (shown.Count, doneEvents, InitialPopupsProcess.IsDone));
    }

    [Fact]
    public void A_day_that_begins_before_the_last_greeting_is_closed_has_its_festivals_announced()
    {
        Environments.Discover("news");
        Run("a");

        // The date changes while the popup is still open; closing it must then lead to exactly one
        // request, for the news.
        CurrentServerTime.UpdateTime(Today.Date.AddDays(1).ToString("R"));
        shown[0].Close();
        RunFrames(3);

        Assert.Contains("news", Assert.Single(Servers.Urls));
    }

    /// <summary>
    /// Shows at once without asking isWanted, so what a test sees depends on the process and its
    /// popups alone.
    /// </summary>
    async Task<bool> INotices.Show(NoticeKind kind, Func<CancellationToken, Task<bool>> isWanted, Func<CancellationToken, Task> show, int order)
    {
        await show(default);
        return true;
    }

    private ProcessQueue Run(string handlers)
    {
        var queue = new ProcessQueue();
        queue.Enqueue(new InitialPopupsProcess(_ => handlers.Split(' ').Select(name => new Popup(name, shown))));
        queue.Run();
        return queue;
    }

    private sealed class Popup(string name, List<Popup> shown) : InitialPopupHandlerBase
    {
        public string Name => name;

        public override bool IsOnlyForToday => name == "T";

        public override Task<bool> ShouldShow(CancellationToken cancellationToken) => name switch
        {
            "down" => throw new ServiceException(),
            "broken" => throw new InvalidOperationException(),
            _ => Task.FromResult(name != "none"),
        };

        public override Task ShowPopupAsync(CancellationToken token)
        {
            if (name == "empty")
                Close();
            else
                shown.Add(this);
            return Task.CompletedTask;
        }

        public void Close() => RaiseClosed();
    }
}
