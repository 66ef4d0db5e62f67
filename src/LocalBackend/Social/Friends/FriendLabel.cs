namespace LocalBackend.Social;

/// <summary>What two friends are to each other, or what the sender would like them to be until it is agreed.</summary>
internal sealed record FriendLabel(string Id, string Sender, string Receiver, string Label, bool IsAgreed, DateTimeOffset Created)
{
    public string OtherThan(string profileId) => Sender == profileId ? Receiver : Sender;
}
