using Orvane.Content.Rows;
var watch = System.Diagnostics.Stopwatch.StartNew();
var (master, server) = WorldRows.Make(new Calendar(new DateOnly(2026, 4, 1)));
Console.WriteLine($"{watch.ElapsedMilliseconds} ms");
foreach (var t in master.All) Console.WriteLine($"{t.RowName} {t.Rows.Count} {t.ToBytes().Length}");
