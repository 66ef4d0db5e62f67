namespace Zephra.Creations;

/// <param name="Data">Null where the creation's file could not be had.</param>
public sealed record PgcDownloadingInfoAndOrData(PGCDownloadingInfoBase Info, PgcData? Data);
