using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine.Physics;
using Vyx2.Core;
using Vyx2.Creations;

namespace Vyx2.Rooms;

public partial class IsometricViewer
{
    private const float MirroredFromYaw = 45f;

    /// <summary>The number of ids that are kept for the seats of each piece of furniture.</summary>
    private const int IdsOfFurniture = 10;

    /// <summary>All props of the room, in the order in which they were added.</summary>
    protected readonly List<RoomProp> props = [];

    private readonly Dictionary<int, RoomObject> roomObjectsById = [];

    [NotAuthored]
    public int HighestPropId
    {
        get => (model as RoomModel)?.HighestPropId ?? -1;
        set => (model as RoomModel)?.HighestPropId = value;
    }

    public Task<PropModel> LoadPropModel(string assetName, CancellationToken token) => propModelLoader!.Load(assetName, token);

    public async Task<RoomProp?> AddProp(string name, Vector3 position, CancellationToken token)
    {
        var propModel = await LoadPropModel(name, token);
        (propModel.Position, propModel.Id) = (position, ++HighestPropId);
        return await AddProp(propModel, token);
    }

    /// <summary>Creates a prop and adds it to the room's stored data. Returns null if the prop cannot be created.</summary>
    public async Task<RoomProp?> AddProp(PropModel propModel, CancellationToken token) => await CreateElement(propModel, token) as RoomProp;

    /// <summary>Adds a prop that already exists in the scene. If the id is taken, it now refers to this prop.</summary>
    public void AddProp(RoomProp prop)
    {
        if (!props.Contains(prop))
        {
            props.Add(prop);
            prop.Destroyed += Forget;
        }

        HighestPropId = Math.Max(HighestPropId, prop.Id);
        roomObjectsById[prop.Id] = prop;
    }

    /// <summary>Gives the props of the room. The seats of furniture are not among them.</summary>
    public List<RoomProp> GetAllProps() => props;

    public bool HasRoomObjectWithId(int objectId) => roomObjectsById.ContainsKey(objectId);

    public RoomObject? GetRoomObjectById(int objectId) => roomObjectsById.GetValueOrDefault(objectId).OrNull();

    public bool TryGetPropFromId(int propId, [NotNullWhen(true)] out RoomProp? result) => (result = GetProp(propId)) is not null;

    public int GetRoomObjectIdByCollider(Collider objectCollider) => objectCollider.GetInParents<RoomObject>()?.Id ?? -1;

    public bool IsPropStatic(int propId) => GetProp(propId)?.Static == true;

    public void MoveProp(int propId, Vector3 newPosition) => GetProp(propId)?.Transform.Position = newPosition;

    public void EnableProp(int propId, bool enable)
    {
        if (GetProp(propId) is { } prop)
            prop.SceneObject.SetActive(enable);
        else
            Report.Error($"Tried to enable a prop that's not in a room. PropId {propId}.");
    }

    /// <inheritdoc cref="RoomProp.Switch"/>
    public void SwitchProp(int propId, Action change)
    {
        if (GetProp(propId) is { } prop)
            prop.Switch(change);
        else
            change();
    }

    public void PlayPropAnimation(int objectId, string animationName, bool looped, Action? callback = null, bool resetAnimation = true)
    {
        if (GetProp(objectId) is { } prop)
        {
            prop.PlayAnimation(animationName, looped, callback, resetAnimation);
            return;
        }

        Report.Error($"Tried to play animation on prop not in room. PropId {objectId}. AnimName {animationName}");
        callback?.Invoke();
    }

    public int GetAmountOfInteractionOptions(int objectId) => GetRoomObjectById(objectId)?.InteractionOptions.Length ?? 0;

    public InteractionOption? GetInteractionOptionFromObject(int objectId, int interactionOptionIndex) =>
        GetRoomObjectById(objectId)?.GetInteractionOption(interactionOptionIndex);

    public void IncreaseObjectUsers(int objectId) => GetRoomObjectById(objectId)?.CurrentUsers += 1;

    public void DecreaseObjectUsers(int objectId) => GetRoomObjectById(objectId)?.CurrentUsers -= 1;

    public Vector3 GetRoomObjectPosition(int objectId) => GetRoomObjectById(objectId)?.Transform.Position ?? Vector3.Zero;

    public Vector3 GetRoomObjectPositionForAvatar(int objectId) => GetRoomObjectPosition(objectId);

    /// <summary>The direction that an avatar faces while it uses the prop.</summary>
    public AvatarDirection DeduceAvatarDirectionFromObjectFlippability(int propId)
    {
        if (GetProp(propId) is not { } prop)
            return AvatarDirection.Undefined;

        // Rounded, because an angle slightly below 0 would otherwise become almost 360 degrees.
        var isRotated = Maths.Repeat(MathF.Round(prop.Transform.Euler.Y, 2), 360f) > MirroredFromYaw;
        return prop.Flippability == Flippability.Clockwise != isRotated ? AvatarDirection.Right : AvatarDirection.Left;
    }

    /// <summary>Finds the door that leads to a room, and the position and direction for an avatar that comes out of it.</summary>
    public bool FindGatewayToRoomPosition(string? type, out Vector3 position, out AvatarDirection direction)
    {
        if (string.IsNullOrEmpty(type) || FindGateway(type) is not ({ } gateway, { } walk))
        {
            (position, direction) = (Vector3.Zero, AvatarDirection.Undefined);
            return false;
        }

        position = gateway.Transform.LocalToWorldPoint(walk.Pos);
        var angle = VectorUtility.GetAngle(new Vector2(walk.Pos.X, walk.Pos.Z));
        direction = angle is > MathF.PI * 0.75f and < MathF.PI * 1.25f ? AvatarDirection.Left : AvatarDirection.Right;
        return true;
    }

    protected override void OnElementLoaded(UGCElement element)
    {
        if (element is not RoomProp prop)
            return;

        if (prop.Id < 1)
            prop.Id = ++HighestPropId;
        AddProp(prop);
    }

    /// <summary>Makes the seats of a piece of furniture usable, if it has several. Each is a prop of its own, so that several players can sit there.</summary>
    /// <remarks>The ids of seats must be the same for all players. They are negative because the positive ones belong to other props.</remarks>
    protected async Task AddSeats(RoomProp furniture)
    {
        var seats = furniture.GetAllInChildren<PropInfo>().FindAll(info => info.SceneObject != furniture.SceneObject);
        foreach (var (index, info) in seats.Index())
        {
            var seat = info.GetOrAdd<RoomProp>();
            await seat.SetModel(info.GeneratePropModel());
            seat.Id = -(furniture.Id * IdsOfFurniture + index + 1);
            seat.Destroyed += Forget;
            roomObjectsById[seat.Id] = seat;
        }
    }

    protected void Forget(RoomProp prop)
    {
        prop.Destroyed -= Forget;
        props.Remove(prop);
        if (roomObjectsById.GetValueOrDefault(prop.Id) == prop)
            roomObjectsById.Remove(prop.Id);
    }

    private RoomProp? GetProp(int propId) => GetRoomObjectById(propId) as RoomProp;

    private (RoomProp? Gateway, WalkToCoordinatesAction? Walk) FindGateway(string room)
    {
        WalkToCoordinatesAction? walk = null;
        foreach (var prop in props.Where(prop => prop.IsInteractive))
        {
            var leadsThere = false;
            foreach (var option in prop.InteractionOptions)
            {
                foreach (var action in option?.Actions ?? [])
                {
                    if (action is GoToRoomAction { Type: ActionType.GoToRoom } door && door.Name == room)
                    {
                        leadsThere = true;
                        break;
                    }

                    if (action is { Type: ActionType.WalkToCoordinates })
                        walk = action as WalkToCoordinatesAction;
                }
            }

            if (leadsThere)
                return (prop, walk);
        }

        return default;
    }
}
