using Bench;
using Engine;

if (args is [ContentFigures.TablesArgument, var server, var cache])
{
    ContentFigures.LoadTables(server, cache);
    return;
}

// What must stay fast.
ContentFigures.Run();
TextFigures.Run();
ScreenFigures.Run();
AnimationFigures.Run();
ServerFigures.Run();
if (DesktopWindow.HasDisplay) SpriteFigures.Run();
else Console.WriteLine("10,000 moving sprites: not measured, there is no display (run under xvfb-run), short");
