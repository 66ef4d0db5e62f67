namespace Vyx2.Rooms;

public sealed class PushAvatarHandler : AsyncActionHandler<PushAvatarAction>
{
    private const float LeastTime = 0.01f;

    protected override async Task Perform()
    {
        var start = roomViewer.GetAvatarPosition(avatarId);
        if (action.Time < LeastTime)
        {
            roomViewer.SetAvatarPosition(avatarId, start + action.Offset);
            return;
        }

        for (var elapsed = 0f; !Stopped && elapsed < action.Time;)
        {
            await App.Loop.EndOfFrame(RoomLifetime);
            elapsed += App.Clock.DeltaTime;

            // Once stopped, the avatar may already be walking elsewhere, and setting its position would end that walk.
            if (!Stopped)
                roomViewer.SetAvatarPosition(avatarId, start + action.Offset * EaseInOut(elapsed / action.Time));
        }
    }
}
