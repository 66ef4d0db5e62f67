/*
 * Checks when PostChatroomLoginProcessQueue runs a process that waits in it. EnterGame raises the
 * profile's LOADED event, and Greeting counts its executions: none without a room, one in the
 * first room, and no second one after a failure.
 */
using Vyx2.Account;
using Vyx2.Rooms;

namespace Vyx2.Tests.Rooms;

public sealed class FirstRoomTests : FlowFixture
{
    [Fact]
    public void A_player_is_greeted_once_in_his_first_room_even_if_that_fails()
    {
        var greeting = new Greeting();
        PostChatroomLoginProcessQueue.Instance.EnqueueForInitialization(greeting);
        EnterGame();
        Assert.Equal(0, greeting.Times);

        // Entering without a room did not use the greeting up, so the same one runs now.
        CurrentMultiplayerChatRoom.Value = new SceneObject("room", active: false).AddComponent<ChatRoomController>();
        EnterGame();
        greeting.Fail();
        EnterGame();
        Assert.Equal(1, greeting.Times);

        // Dispose ends the once-only state, so the greeting enqueued anew runs again and Times
        // goes from 1 to 2.
        PostChatroomLoginProcessQueue.Instance.Dispose();
        PostChatroomLoginProcessQueue.Instance.EnqueueForInitialization(greeting);
        EnterGame();
        Assert.Equal(2, greeting.Times);
    }

    private static void EnterGame()
    {
        new ProfileAttributesEventHandler().Execute(new ProfileAttributesEvent(ProfileAttributesEventType.LOADED));
        RunFrames(3);
    }

    private sealed class Greeting : ProcessEnqueueable
    {
        public int Times { get; private set; }

        public void Fail() => Failed();

        public override string GetDescription() => "";

        public override bool ShouldShowFallbackMessage() => false;

        protected override void OnExecute() => Times++;

        protected override void OnDispose()
        {
        }
    }
}
