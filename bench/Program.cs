using Bench;
using Engine;

// What must stay fast.
TextFigures.Run();
ScreenFigures.Run();
AnimationFigures.Run();
ServerFigures.Run();
if (DesktopWindow.HasDisplay) SpriteFigures.Run();
else Console.WriteLine("10,000 moving sprites: not measured, there is no display (run under xvfb-run), short");
