namespace Vyx2.Rooms;

/// <summary>Prepares at start-up what all rooms need.</summary>
public static class ChatRoomInitializationSetup
{
    public static void Initialize()
    {
        DataModels.Instance.Add(new ChatRoomUserData());
        MapRoomActonHandlers();
        SignsOfLife.Give().Detach("The servers may think that the player has gone");
    }

    /// <summary>Registers all action handlers. The type argument of a handler's base class tells which action it performs.</summary>
    public static void MapRoomActonHandlers()
    {
        foreach (var handler in typeof(ActionHandler).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(ActionHandler))))
        {
            if (ActionOf(handler) is { } action)
                ActionHandler.Map(action, handler);
        }
    }

    private static Type? ActionOf(Type? handler) =>
        handler is null ? null
        : handler.IsGenericType && handler.GetGenericTypeDefinition() == typeof(ActionHandler<>) ? handler.GetGenericArguments()[0]
        : ActionOf(handler.BaseType);
}
