/*
 * Connects a PropModel with a live scene object and reports which avatars stand in the prop's
 * trigger. OnModelUpdated copies id, user limit and interaction options from the model and sorts
 * the colliders into layers, while GetModel writes the live values back. The trigger callbacks
 * keep a count of colliders per avatar, so that an avatar with several colliders causes one event
 * on entering and one on leaving. Destruction raises the events first, then releases the loader
 * and cancels the animation that PlayAnimation may have left running.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Physics;
using Engine.Skeletons;
using Vyx2.Avatars;
using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>A thing in a room, such as furniture, a door or a pet.</summary>
public sealed partial class RoomProp : RoomObject, ITriggerHandler, IDisposable
{
    private const string IgnoreInteractionsTag = "ignore-interactions";

    /// <summary>Number of colliders that each avatar has inside the trigger, by avatar id.</summary>
    private readonly Dictionary<int, int> avatarColliders = [];

    /// <summary>Raised with the avatar's id when an avatar enters the trigger.</summary>
    public event Action<RoomProp, int>? AvatarEntered;

    /// <summary>
    /// Raised when the last counted collider of an avatar leaves. An avatar that is destroyed
    /// inside the trigger does not raise it.
    /// </summary>
    public event Action<RoomProp, int>? AvatarExited;

    /// <summary>
    /// Hides the event of RoomObject, which has no argument. Both are raised on destruction, the
    /// inherited one first, and which one a subscriber gets depends on the static type of his
    /// reference.
    /// </summary>
    public new event Action<RoomProp>? Destroyed;

    public PropModel? Model => model as PropModel;

    /// <summary>Keeps the prop's template loaded. Null for props that are part of the scene.</summary>
    [NotAuthored]
    public PropLoader? Loader { get; set; }

    public Flippability Flippability => Model?.Flippability ?? Flippability.None;

    /// <summary>Top of the head if the prop is a person or animal, otherwise null.</summary>
    public Vector3? Head => this.GetInChildren<SkeletonAnimator>() is { Asset: not null, Skeleton: var figure } body && figure.FindBone("head") is { } head
        ? body.Transform.LocalToWorldPoint(new Vector3(head.Position.X, figure.Area.YMax, 0f))
        : null;

    public override bool Isometric => true;

    public override Task OnModelUpdated()
    {
        if (Model is not { } prop)
        {
            // The message needs the type of the refused model, so it is built before the field is
            // cleared.
            var refusal = new InvalidCastException($"A prop cannot show a {model?.GetType().Name}.");
            model = null;
            return Task.FromException(refusal);
        }

        // Options in the model count only if it marks them as trusted. Otherwise they come from
        // the PropInfo on the object itself, and without one the prop has no options.
        InteractionOptions = (prop.HasTrustedOptions ? prop.InteractionOptions : this.Get<PropInfo>()?.DeserializeInteractionOptions()) ?? [];
        (DefaultInteractionOption, ExitInteractionOption) = (prop.DefaultInteractionOption, prop.ExitInteractionOption);
        Id = prop.Id;
        Local = prop.Local;
        // A negative limit means no limit: -1 becomes int.MaxValue, so that IsUsable can simply
        // compare. GetModel writes int.MaxValue back, which passes through here unchanged.
        MaxUsers = prop.MaxUsers < 0 ? int.MaxValue : prop.MaxUsers;
        SetUpColliders(prop);
        return Task.CompletedTask;
    }

    /// <summary>Writes the prop's present state into the model and returns it.</summary>
    public override PropModel? GetModel()
    {
        if (Model is not { } prop)
            return null;

        prop.InteractionOptions = InteractionOptions;
        prop.MaxUsers = MaxUsers;
        prop.Id = Id;
        // A destroyed prop keeps the last position stored in its model, since its transform can no
        // longer be asked.
        if (!IsDestroyed)
            prop.Position = Transform.LocalPosition;
        return prop;
    }

    public override Bounds GetBounds()
    {
        // Enabled colliders decide the size; renderers count only if there are none. The count is
        // checked before Aggregate because that throws on an empty list.
        var boxes = this.GetAllInChildren<Collider>().FindAll(collider => collider.Enabled).ConvertAll(collider => collider.Bounds);
        if (boxes.Count == 0)
            boxes = this.GetAllInChildren<Renderer>().ConvertAll(renderer => renderer.Bounds);
        return boxes.Count > 0 ? boxes.Aggregate((sum, box) => sum.Encapsulate(box)) : default;
    }

    public void SetItemRelation(VYXItemRelation item)
    {
        // Needs a model, so this may only be called once a PropModel is set.
        var colors = item.Colors;
        Model!.Model = item;
        Model.SetColors(colors);
        SetPropColor(colors);
    }

    public void SetPropColor(IReadOnlyList<Color> colors)
    {
        // An empty list leaves the present colours as they are.
        if (colors.Count > 0)
            this.GetAllInChildren<IColorableRenderer>(includeInactive: true).ForEach(part => part.SetColors(colors));
    }

    public void CollidingAvatarDestroyed(int avatarId) => avatarColliders.Remove(avatarId);

    public void Dispose()
    {
        Loader?.Dispose();
        StopAnimation();
    }

    void ITriggerHandler.OnTriggerEntered(Collider visitor)
    {
        if (RoomAvatar.Of(visitor) is not { } avatar)
            return;

        // With two colliders, the first entry finds 0 and raises the event, and the second finds 1
        // and only raises the count to 2. On the way out, 2 becomes 1 silently, and the last one
        // raises AvatarExited.
        var inside = avatarColliders.GetValueOrDefault(avatar.Id);
        avatarColliders[avatar.Id] = inside + 1;
        if (inside > 0)
            return;

        avatar.Destroyed += () => CollidingAvatarDestroyed(avatar.Id);
        AvatarEntered?.Invoke(this, avatar.Id);
    }

    void ITriggerHandler.OnTriggerLeft(Collider visitor)
    {
        // A collider that leaves without having been counted is ignored, for example after the
        // avatar's count was dropped.
        if (RoomAvatar.Of(visitor) is not { } avatar || !avatarColliders.Remove(avatar.Id, out var inside))
            return;

        if (inside > 1)
            avatarColliders[avatar.Id] = inside - 1;
        else
            AvatarExited?.Invoke(this, avatar.Id);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Destroyed?.Invoke(this);
        // Comes last, so that subscribers to both events run while the loader is still held.
        Dispose();
    }

    private void SetUpColliders(PropModel prop)
    {
        var config = RoomConfig.Instance;
        foreach (var collider in this.GetAllInChildren<Collider>(includeInactive: true))
        {
            var ignoresClicks = prop.IgnoreInteractions || collider.SceneObject.Tag == IgnoreInteractionsTag;
            // A trigger goes to the bounds layer whatever the other two values are. For the rest,
            // a static prop with one tagged collider gets StaticNonInteractableLayer for that
            // collider and StaticLayer for its others.
            collider.SceneObject.Layer = (collider.IsTrigger, ignoresClicks, prop.Static) switch
            {
                (true, _, _) => config.BoundsOnlyLayer,
                (_, true, true) => config.StaticNonInteractableLayer,
                (_, true, false) => config.DynamicNonInteractableLayer,
                (_, false, true) => config.StaticLayer,
                (_, false, false) => config.DynamicLayer,
            };
        }
    }
}
