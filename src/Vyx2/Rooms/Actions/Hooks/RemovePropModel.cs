namespace Vyx2.Rooms;

/// <summary>Keeps a pickup from coming back when its room is entered again.</summary>
public sealed class RemovePropModel : FlowUnit
{
    public SceneObject? PropModel { get; set; }

    protected override void Run()
    {
        if (PropModel.OrNull()?.Get<RoomProp>()?.GetModel() is { } model)
            DataModels.Get<ChatRoomPickups>().RemovePropModel(model);
        else
            ServiceLocator.GetInstance<ILogIt>().LogError("Trying to remove a prop model without setting a proper Propmodel object");
    }
}
