namespace Orvane.Model;

/// <summary>The eight stats of characters, equipment and their growth.</summary>
public enum Status
{
    Wanryoku,
    Tairyoku,
    Kiyousa,
    Subayasa,
    Chiryoku,
    Seishin,
    Ai,
    Miryoku,
    MAX,
}

/// <summary>The ten ailments that one can resist.</summary>
public enum State
{
    Doku,
    Kurayami,
    Sutan,
    Mahi,
    Nemuri,
    Sekika,
    Konran,
    Miryou,
    Kyousenshi,
    Kizetsu,
}
