using Vyx2.Quests;

namespace Vyx2.Rooms;

/// <summary>Forgets a pickup, so that it does not come back when its room is entered again.</summary>
public sealed class RemovePropModel : ActionUnit
{
    private readonly ValueInput<SceneObject?> propModel;

    public RemovePropModel() => propModel = AddValueInput<SceneObject?>("PropModel", null);

    protected override void Run()
    {
        if (propModel.Value.OrNull()?.Get<RoomProp>()?.GetModel() is { } model)
            DataModels.Get<ChatRoomPickups>().RemovePropModel(model);
        else
            Report.Error("Trying to remove a prop model without setting a proper Propmodel object");
    }
}
