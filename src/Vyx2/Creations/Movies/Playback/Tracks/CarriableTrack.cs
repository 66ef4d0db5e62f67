using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed class CarriableTrack(CarriableTrackModel model) : StaticTrack<CarriableTrackModel>(model)
{
    /// <summary>Puts an item into an avatar's hand; null empties it. If the avatar already has that item, it only starts or stops using it.</summary>
    public static void Carry(AvatarElement avatar, AvatarCarriableModel? next)
    {
        var (controller, former) = (avatar.AvatarController, avatar.Pose.Carriable?.Name ?? "");
        avatar.Pose.Carriable = next;
        var isInteracting = next?.IsInteracting == true;
        if ((next?.Name ?? "") == former)
        {
            // The avatar uses the item once in each clip that says so, and again when the movie is played again.
            if (isInteracting)
                controller.TriggerInteractingWithCarriable(former, loop: false);
            else if (former.Length > 0 && controller.IsInteractingWithCarriable())
                controller.GoToCarryState();
            return;
        }

        controller.UnsetCarriable();
        if (!string.IsNullOrEmpty(next?.Name))
            controller.SetCarriable(next.Name, isInteracting ? CarriableAnimationType.Interact : CarriableAnimationType.Carry);
    }

    public override void GoToStart()
    {
        if (Element is AvatarElement avatar)
            Carry(avatar, GetTypedModel().Value);
    }
}
