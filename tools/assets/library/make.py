#!/usr/bin/python3
"""Writes the families of the shared library whose members differ by a number, a colour or a name:
tools/assets/library/make.py

The drawings that they share are made by hand, in kindSigns.svg, landmarks.svg and status.svg of modules/Common.
"""
import abroad
import badges
import flags
import kinds
import secretary

for family in (abroad, badges, flags, kinds, secretary):
    family.make()
