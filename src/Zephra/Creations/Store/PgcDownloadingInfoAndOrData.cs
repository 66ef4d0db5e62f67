namespace Zephra.Creations;

/// <param name="Data">Null if the creation's file could not be loaded.</param>
public sealed record PgcDownloadingInfoAndOrData(PGCDownloadingInfoBase Info, PgcData? Data);
