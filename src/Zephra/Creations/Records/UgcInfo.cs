using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Creations;

/// <summary>A creation as lists and previews show it. <see cref="UgcRecords"/> gives the one object per creation that all screens share.</summary>
public sealed class UgcInfo : ObservableObject
{
    /// <summary>The <see cref="LifecycleStatus"/> of a deleted creation.</summary>
    public const string Deleted = "deleted";

    public UgcInfo(UGCItemGraphData item)
    {
        Id = item.Id;
        Owner = item.Owner;
        Type = item.Type;
        GameId = item.GameId;
        Update(item);
        OwnerProfile = ProfileManager.Instance.ConvertAndAddProfile(item.Profile);
    }

    public UgcInfo(UGCItemFederationGraphData item)
    {
        FederationItem = item;
        Id = item.Id;
        Owner = item.Owner?.Id;
        Type = item.Type;
        GameId = item.Owner?.Avatar?.GameId;
        LastEditedDate = item.LastEdited;
        Resources = [new ResourceGraphData { Id = item.Resource, Type = UgcManager.SnapshotIdentifier }];
        Title = item.Title;
        Reactions = item.Reactions;
        CommentCount = item.CommentCount;
        OwnerProfile = item.Owner is { } owner ? ProfileOf(owner) : null;
    }

    /// <summary>The data as lists send it; null if only <see cref="FederationItem"/> has been loaded.</summary>
    public UGCItemGraphData? Item { get; private set; }

    /// <summary>The data as cards send it; null if the creation came from a list.</summary>
    public UGCItemFederationGraphData? FederationItem { get; }

    public string? Id { get; }

    /// <summary>The profile id of the creation's maker.</summary>
    public string? Owner { get; }

    public Profile? OwnerProfile { get; }

    /// <summary>The type of the creation, such as "Artbook".</summary>
    public string? Type { get; }

    public string? GameId { get; }

    /// <summary>The creation's files. They get new ids each time the creation is saved.</summary>
    public List<ResourceGraphData> Resources
    {
        get;
        private set
        {
            if (!value.Select(file => file.Id).SequenceEqual(field.Select(file => file.Id)))
                SetField(ref field, value);
        }
    }
    = [];

    /// <summary>The date as the service has written it.</summary>
    public string? LastEditedDate { get; private set => SetField(ref field, value); }

    public string? Title { get; set => SetField(ref field, value); }

    /// <summary>The name of a <see cref="Creations.PrivacyStatus"/>.</summary>
    public string? PrivacyStatus { get; set => SetField(ref field, value); }

    /// <summary>
    /// "Active", "Locked" while the creation takes part in a competition, or <see cref="Deleted"/> if it was deleted after loading.
    /// </summary>
    public string? LifecycleStatus { get; set => SetField(ref field, value); }

    /// <summary>Whether others do not see a creation of the player's own, although he shows it to them. Previews find it out.</summary>
    public bool IsHidden { get; set => SetField(ref field, value); }

    public List<Reaction> Reactions { get; set => SetField(ref field, value); } = [];

    public int CommentCount
    {
        get;
        set
        {
            SetField(ref field, value);
            Item?.CommentCount = value;
        }
    }

    public int Views { get; set => SetField(ref field, value); }

    public string? AddedDate => Item?.AddedDate;

    public float Complexity => Item?.Complexity ?? 0f;

    public string? DefaultSnapshotType => Item?.DefaultSnapshotType;

    public IReadOnlyList<string> ParticipantIds => Item?.ParticipantIds ?? [];

    public string? PublishedDate => Item?.PublishedDate;

    /// <summary>The length in seconds; only movies have one.</summary>
    public int Duration => Item?.Duration ?? 0;

    /// <summary>Takes over the values from the store's answer to a change.</summary>
    public void Update(UgcItem item)
    {
        Title = item.Title;
        PrivacyStatus = item.PrivacyStatus.ToString();
        LastEditedDate = FormattingUtility.ToText(item.LastEditedDate);
        if (item.Resources is { } files)
            Resources = [.. files.Select(file => new ResourceGraphData { Id = file.Id, Type = file.Type })];
        if (Item is null)
            return;

        Item.Title = Title;
        Item.PrivacyStatus = PrivacyStatus;
        Item.LastEditedDate = LastEditedDate;
        Item.Resources = Resources;
    }

    /// <summary>Takes over the newest values from the service. Not every backend tells all of them, so the others stay.</summary>
    public void Update(UGCItemGraphData newest)
    {
        newest.PrivacyStatus ??= PrivacyStatus;
        if (DataModels.Find<DiscoveryDataModel>() is { KnowsAdditions: false })
            newest.Reactions.ForEach(reaction => reaction.Reacted = Find(reaction.GetReactionType() ?? "") is { Reacted: true });
        Item = newest;
        Title = newest.Title;
        PrivacyStatus = newest.PrivacyStatus;
        LifecycleStatus = newest.LifecycleStatus;
        Reactions = newest.Reactions;
        CommentCount = newest.CommentCount;
        Views = newest.Views;
        LastEditedDate = newest.LastEditedDate;
        Resources = newest.Resources;
    }

    /// <summary>Adds the player's own reaction to those that are shown. The caller has to send it to the backend.</summary>
    public void AddReaction(string reactionType)
    {
        if (Find(reactionType) is not { } reaction)
            Reactions.Add(new Reaction { ReactionTypeId = reactionType, Reacted = true, Count = 1 });
        else if (!reaction.Reacted)
            (reaction.Reacted, reaction.Count) = (true, reaction.Count + 1);
        OnPropertyChanged(nameof(Reactions));
    }

    /// <summary>Removes the player's own reaction from those that are shown. The caller has to send that to the backend.</summary>
    public void DeductReaction(string reactionType)
    {
        if (Find(reactionType) is not { Count: > 0 } reaction)
            return;

        (reaction.Reacted, reaction.Count) = (false, reaction.Count - 1);
        OnPropertyChanged(nameof(Reactions));
    }

    private static Profile? ProfileOf(UGCProfileData owner)
    {
        if (DataModels.Get<UserSession>().Profile is { } own && own.Id == owner.Id)
            return own;

        var isVip = owner.Membership?.IsVip == true;
        return ProfileManager.Instance.ConvertAndAddProfile(new ProfileGraphData
        {
            Id = owner.Id,
            Name = owner.Name,
            Avatar = owner.Avatar,
            Membership = new ProfileMembership { IsVIP = isVip, LastTierExpiry = isVip ? owner.Membership!.LastTierExpiry : null },
        });
    }

    private Reaction? Find(string reactionType) => Reactions.Find(reaction => reaction.GetReactionType() == reactionType);
}
