using Engine.Drawing;
using Vyx2.Account;
using Zephra.Account;
using Zephra.Avatars;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Avatars;

/// <summary>Loads the avatars of all players. Also saves the player's own avatar and caches it.</summary>
public static partial class AvatarModelHelper
{
    public const string TEMPLATE_NAME = "SkeletalAvatar";
    public const string PGC_IDENTIFIER = "PgcV1";
    public const string RAW_IDENTIFIER = "rawData";

    private static readonly StaticState<Dictionary<string, VyxAvatarModel>> Cache = new(() => []);
    private static readonly StaticState<Guid> ModelId = new(Guid.NewGuid);

    /// <summary>Changes with each save. It tells other players in the room that they must load the avatar again.</summary>
    public static Guid SessionModelId => ModelId.Value;

    /// <summary>The player's avatar as it was last loaded or saved. It must not be modified.</summary>
    public static VyxAvatarModel? Own => Current.Profile?.Id is { } id ? Cache.Value.GetValueOrDefault(id) : null;

    private static UgcService Store => Services.Require<UgcService>();

    /// <summary>Ends with the player's session: what is stored then must not count as the avatar of whoever plays next.</summary>
    private static CancellationToken Session => DataModels.Get<UserSession>().CancellationToken;

    /// <summary>Stores a copy of the player's avatar, so that items tried on later do not change the cached one.</summary>
    public static void SetCache(string userId, VyxAvatarModel? model)
    {
        if (model is null)
            ClearCache(userId);
        else
            Cache.Value[userId] = Copy(model);
    }

    public static void ClearCache(string userId) => Cache.Value.Remove(userId);

    public static void ClearCache() => Cache.Value.Clear();

    /// <summary>Loads a player's avatar. Returns null if he has none, and an avatar without items if it cannot be read.</summary>
    /// <param name="profileId">The id of the player's profile.</param>
    /// <param name="token">Cancels the loading.</param>
    /// <param name="completeInventoryData">Whether the player's own avatar must wear the items of his inventory, not stored copies.</param>
    public static async Task<VyxAvatarModel?> LoadModelFromProfileId(string profileId, CancellationToken token, bool completeInventoryData = false)
    {
        var isOwn = profileId == Current.Profile?.Id;
        if (isOwn && Cache.Value.TryGetValue(profileId, out var cached) && (cached.InventoryCompleted || !completeInventoryData))
            return Copy(cached);

        var saveAtStart = SessionModelId;
        var model = await LoadByProfile(profileId, token) ?? await LoadByAttributes(profileId, token);
        if (!isOwn || model is null)
            return model;

        // An avatar that could not be read is not cached and gets no items from the inventory, because the next attempt may succeed.
        if (model.GetAllItems().Count == 0)
            return model;

        if (completeInventoryData)
        {
            await ReplaceItemModels(profileId, model, token);
            model.InventoryCompleted = true;
        }

        if (saveAtStart == SessionModelId)
            SetCache(profileId, model);
        return model;
    }

    public static async Task<VyxAvatarModel?> LoadModelFromAvatarId(string avatarId, CancellationToken token)
    {
        if (await Retry.UntilAnswered(new GetUGCInfoRequest(avatarId), token) is not { } info)
            return null;

        var (rawId, legacyId) = GetAvatarModelIds(info);
        if (await LoadRawAvatarModel(rawId, token) is { } model)
            return model;

        var legacy = await LoadPgcAvatarModel(legacyId, token);
        if (legacy is not null && avatarId == MyProfile.Instance.Attributes?.AvatarId)
            ResaveWithNewFormat(legacy.Clone()).Detach("An old avatar could not be saved in the new form");
        return legacy;
    }

    public static async Task<VyxAvatarModel?> LoadRawAvatarModel(string? id, CancellationToken token)
    {
        if (string.IsNullOrEmpty(id))
            return null;
        if (await Retry.UntilAnswered(new GetUGCRequest(id), token) is not { } bytes)
        {
            Report.Error("Error getting avatar UGC - response was null");
            return null;
        }

        try
        {
            return ParseRaw(bytes);
        }
        catch (Exception e) when (e is InvalidDataException or IOException or FormatException)
        {
            Report.Exception(e, "Error parsing raw avatar model");
            return null;
        }
    }

    public static async Task<VyxAvatarModel?> LoadPgcAvatarModel(string? id, CancellationToken token)
    {
        if (string.IsNullOrEmpty(id))
            return null;

        var bytes = await Retry.UntilAnswered(new GetUGCRequest(id), token);
        if (bytes?.BsonConvert<PgcData>() is { } record)
            return ParseFromPgcData(record);

        Report.Error("Error parsing pgc avatar model: " + (bytes is null ? "Empty" : "Bson Convert failed"));
        return null;
    }

    /// <summary>Saves the avatar. Returns null if the server refuses it. The pictures are included only if both exist.</summary>
    public static Task<UgcItem?> SaveLookData(VyxAvatarModel model, Texture? faceSnapshot, Texture? fullSnapshot)
    {
        ModelId.Value = Guid.NewGuid();
        var resources = CreateAvatarResourceList(SerializeModelRaw(model), faceSnapshot, fullSnapshot);
        var (profileId, storedId) = (Current.Profile!.Id!, DataModels.Get<LookDataModel>().StoredUgcId);
        return string.IsNullOrEmpty(storedId)
            ? Store.CreateAvatarSnapshotAsync(profileId, UgcManager.UGCTypeAvatar, resources, Session)
            : Store.UpdateAvatarSnapshotAsync(storedId, profileId, UgcManager.UGCTypeAvatar, resources, Session);
    }

    /// <summary>Gives the player's stored avatar another picture of his face, and leaves its other files as they are.</summary>
    public static async Task<UgcItem?> SavePortrait(Texture face)
    {
        if (MyProfile.Instance.Attributes?.AvatarId is not { } avatarId || await UgcManager.GetUgcInfo(avatarId, Session) is not { ResourceUris: { } stored })
            return null;

        List<PgcUploadingResource> files = [new(face.EncodePng(), "png", UgcManager.FaceSnapshotIdentifier)];
        foreach (var file in stored.Where(file => file.Type != UgcManager.FaceSnapshotIdentifier))
        {
            if (await Store.GetUgcAsync(file.Id, Session) is not { } bytes)
                return null;

            files.Add(new(bytes, file.Type == UgcManager.FullSnapshotIdentifier ? "png" : "", file.Type!));
        }

        return await Store.UpdateAvatarSnapshotAsync(avatarId, Current.Profile!.Id!, UgcManager.UGCTypeAvatar, files, Session);
    }

    /// <summary>Copies the avatar. Owned items are shared; all others are copied, because a shop could still change their look.</summary>
    public static VyxAvatarModel Copy(VyxAvatarModel model)
    {
        var copy = new VyxAvatarModel { Gender = model.Gender, InventoryCompleted = model.InventoryCompleted };
        foreach (var item in model.GetAllItems())
        {
            copy.AddItem(item switch
            {
                SimpleVyxAvatarItemModel stored => stored.Copy(),
                VyxAvatarItemRelation listed when !listed.IsOwned() => listed.GetSerializableModel(),
                _ => item,
            });
        }

        return copy;
    }

    private static async Task<VyxAvatarModel?> LoadByProfile(string profileId, CancellationToken token) =>
        await ProfileManager.Instance.GetProfileFromCacheOrService(profileId, token) is { } profile
            ? await LoadRawAvatarModel(profile.ModelResourcePathRaw, token) ?? await LoadPgcAvatarModel(profile.ModelResourcePathJson, token)
            : null;

    private static async Task<VyxAvatarModel?> LoadByAttributes(string profileId, CancellationToken token)
    {
        if (await new GetVYX2ProfileAttributesRequest(profileId).TrySend(token) is not { } attributes)
        {
            Log.Info("Could not get user data. I need to ask the user to create his/her avatar");
            return null;
        }

        var stored = string.IsNullOrEmpty(attributes.AvatarId) ? null : await LoadModelFromAvatarId(attributes.AvatarId, token);
        return stored ?? new VyxAvatarModel { Gender = attributes.Gender ?? AvatarContentConstants.GenderGirl };
    }

    private static (string? Raw, string? Legacy) GetAvatarModelIds(PGCDownloadingInfoBase info)
    {
        return (First(RAW_IDENTIFIER), First(PGC_IDENTIFIER));

        string? First(string type) => info.ResourceUris?.FirstOrDefault(resource => resource.Type == type)?.Id;
    }

    private static List<PgcUploadingResource> CreateAvatarResourceList(byte[] raw, Texture? face, Texture? full)
    {
        var model = new PgcUploadingResource(raw, "", RAW_IDENTIFIER);
        return face.IsAlive() && full.IsAlive()
            ? [new(face.EncodePng(), "png", UgcManager.FaceSnapshotIdentifier), new(full.EncodePng(), "png", UgcManager.FullSnapshotIdentifier), model]
            : [model];
    }

    private static async Task ResaveWithNewFormat(VyxAvatarModel model)
    {
        var profile = Current.Profile!;
        var (face, full) = (await LoadSnapshot(profile.SnapshotFaceResourcePath), await LoadSnapshot(profile.SnapshotFullResourcePath));
        DataModels.Get<LookDataModel>().StoredUgcId ??= MyProfile.Instance.Attributes?.AvatarId;
        var saving = SaveLookData(model, face, full);
        face?.Destroy();
        full?.Destroy();
        await saving;
    }

    private static async Task<Texture?> LoadSnapshot(string? uri) =>
        !string.IsNullOrEmpty(uri) && await Store.GetUgcAsync(uri, CancellationToken.None) is { } bytes ? Texture.DecodeOfStranger(bytes, uri) : null;
}
