namespace Vyx2.Avatars;

/// <summary>An item that has a record in a stored avatar.</summary>
public interface ISerializableAvatarItem
{
    void Serialize(BinaryWriter writer);

    void Deserialize(BinaryReader reader);
}
