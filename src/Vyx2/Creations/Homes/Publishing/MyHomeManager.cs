using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.Net;

namespace Vyx2.Creations;

/// <summary>Creates the requests with which a player enters a home.</summary>
public sealed class MyHomeManager
{
    public const string MyHomeSceneName = RoomEventHandlerOverride.HOME_SCENE_NAME;

    private static readonly StaticState<MyHomeManager> Current = new(() => new MyHomeManager());

    private MyHomeManager()
    {
    }

    public static MyHomeManager Instance => Current.Value;

    /// <summary>The name of a home, which has none of its own until its owner saves it for the first time.</summary>
    public static string NameOf(string? title) => string.IsNullOrEmpty(title) ? Managers.LocalizationManager.Translate("VYX2_PROFILE_HOME") : title;

    public JoinChatRoomRequest CreateUgcJoinRequest(UgcItem ugcItem) => CreateUgcJoinRequest(new PGCDownloadingInfoBase
    {
        Id = ugcItem.Id,
        GameId = ugcItem.GameId,
        Title = ugcItem.Title,
        Owner = ugcItem.Owner,
        Type = ugcItem.Type,
        ResourceUris = ugcItem.Resources,
    });

    public JoinChatRoomRequest CreateUgcJoinRequest(PGCDownloadingInfoBase ugcInfo, bool isVisit = false)
    {
        UgcManager.TryGetGenericBinaryId(ugcInfo, out var document);
        return new JoinChatRoomRequest { LoadMode = LoadMode.UGC, Scene = MyHomeSceneName, ResourceName = document, UgcInfo = ugcInfo, IsVisit = isVisit };
    }

    /// <summary>Returns the request of a visitor, or null if the home is gone or closed to him.</summary>
    /// <exception cref="ServiceException">The store did not say.</exception>
    public async Task<JoinChatRoomRequest?> FindVisit(string homeId, CancellationToken token)
    {
        try
        {
            return CreateUgcJoinRequest(await new GetUGCInfoRequest(homeId).Send(token), isVisit: true);
        }
        catch (ServiceNotFoundException)
        {
            return null;
        }
    }

    /// <summary>Returns the request with the home's present details, because its document may have been replaced since the request was created.</summary>
    public async Task<JoinChatRoomRequest?> Renew(JoinChatRoomRequest? request, CancellationToken token) =>
        request is { LoadMode: LoadMode.UGC, UgcInfo.Id: { } id } && await Services.UgcService!.GetUgcInfoAsync(id, token) is { } home
            ? CreateUgcJoinRequest(home)
            : request;

    /// <summary>Creates the request for a home that is part of the game and not made by a player.</summary>
    public JoinChatRoomRequest CreateAssetJoinRequest(string resourceId) => new() { LoadMode = LoadMode.Asset, Scene = MyHomeSceneName, ResourceName = resourceId };
}
