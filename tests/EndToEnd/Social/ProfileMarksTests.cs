/*
 * Checks how marks shown beside a player's name get their membership, online state and level. Each
 * Mark registers with the ProfileStatusRenderController and writes down, in order, every value it
 * is given to draw. An unknown value is drawn as a default at first and again when the answer
 * arrives, so the tests run the loop until enough entries are there and then compare the whole
 * history. MembershipController has to be registered before a membership mark is.
 */
using EndToEnd.Net;
using Engine;
using Zephra.Core;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;

namespace EndToEnd.Social;

public sealed class ProfileMarksTests : IDisposable
{
    private readonly SignedInPlayer player = new("Anna");

    public void Dispose() => player.Dispose();

    [Fact]
    public void Memberships_that_are_asked_for_together_come_in_one_answer_and_are_kept()
    {
        Mark[] marks = [new(player.SignUpAnother("Benny")), new(player.SignUpAnother("Cleo"))];
        Controllers.RegisterWithType(typeof(MembershipController), new MembershipController());
        Array.ForEach(marks, mark => player.Backend.Control.GrantVip(mark.ProfileId, TimeSpan.FromDays(1)));

        // Both marks register before a frame runs, so their questions can share a request. The
        // cast picks the overload, as Mark implements three renderer interfaces.
        foreach (var mark in marks)
            ProfileStatusRenderController.Instance.RegisterRenderer((IMembershipStatusRenderer)mark);
        // Waits for the first mark only. The second is checked below without another frame, so its
        // answer must have come at the same time.
        Finish(App.Loop.Until(() => marks[0].Shown.Count == 2));
        var latecomer = new Mark(marks[0].ProfileId);
        ProfileStatusRenderController.Instance.RegisterRenderer((IMembershipStatusRenderer)latecomer);

        Assert.Equal(["vip False", "vip True"], marks[1].Shown);
        // Drawn during registration with no default before it, which shows that the membership was
        // kept.
        Assert.Equal(["vip True"], latecomer.Shown);
    }

    [Fact]
    public void A_membership_that_did_not_come_is_asked_for_when_the_player_is_shown_again()
    {
        var bennyId = player.SignUpAnother("Benny");
        Controllers.RegisterWithType(typeof(MembershipController), new MembershipController());
        player.Backend.Control.GrantVip(bennyId, TimeSpan.FromDays(1));
        player.Backend.Control.FailOnce("/memberships", 403);
        ProfileStatusRenderController.Instance.RegisterRenderer((IMembershipStatusRenderer)new Mark(bennyId));
        // The logged error tells that the refused request has come back. The frames after it let
        // its handling finish before the player is shown again.
        Finish(App.Loop.Until(() => player.Log.Errors.Count > 0));
        RunFrames();

        var again = new Mark(bennyId);
        ProfileStatusRenderController.Instance.RegisterRenderer((IMembershipStatusRenderer)again);
        Finish(App.Loop.Until(() => again.Shown.Count == 2));
        // The refusal was not stored as "no member": the new mark begins with the default and then
        // gets the real answer.
        Assert.Equal(["vip False", "vip True"], again.Shown);
    }

    [Fact]
    public void The_player_himself_is_online_and_only_another_level_is_news()
    {
        var (marks, own) = (ProfileStatusRenderController.Instance, new Mark(player.ProfileId));

        marks.RegisterRenderer((IOnlineStatusRenderer)own);
        marks.RegisterRenderer((IProgressionRenderer)own);
        // Three entries are due: online at once, level 0 as the default, and level 1 once the
        // progress has been loaded.
        Finish(App.Loop.Until(() => own.Shown.Count == 3));
        // More experience at the same level draws nothing. Level 2 does, and level 3 comes after
        // the mark has left, so it is not drawn.
        marks.SetProfileProgression(own.ProfileId, new ExperienceData { Level = 1, Xp = 5 });
        marks.SetProfileProgression(own.ProfileId, new ExperienceData { Level = 2 });
        marks.DeRegisterRenderer((IProgressionRenderer)own);
        marks.SetProfileProgression(own.ProfileId, new ExperienceData { Level = 3 });

        Assert.Equal(["online True", "level 0", "level 1", "level 2"], own.Shown);
    }

    private sealed class Mark(string profileId) : IMembershipStatusRenderer, IOnlineStatusRenderer, IProgressionRenderer
    {
        public string ProfileId => profileId;

        /// <summary>
        /// Repeats are kept, so drawing the same value twice would fail a comparison.
        /// </summary>
        public List<string> Shown { get; } = [];

        public string GetProfileId() => profileId;

        public void RenderVip(Membership membership) => Shown.Add($"vip {membership.IsMember()}");

        public void RenderOnlineStatus(bool isOnline) => Shown.Add($"online {isOnline}");

        public void RenderProgression(ExperienceData progression) => Shown.Add($"level {progression.Level}");
    }
}
