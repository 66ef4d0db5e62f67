namespace Vyx2.Avatars;

/// <summary>An item that can be written to a stored avatar and read from it.</summary>
public interface ISerializableAvatarItem
{
    void Serialize(BinaryWriter writer);

    void Deserialize(BinaryReader reader);
}
